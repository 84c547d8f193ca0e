const page = globalThis as { early?: Record<string, unknown> }

/** What the lines in the page itself and the app hold in common, although each has a copy of the code around it. */
export function early<Thing>(name: string, begin: () => Thing): Thing {
  const things = page.early ??= {}
  return (things[name] ??= begin()) as Thing
}
