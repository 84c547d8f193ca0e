/** Gives the oldest supported phones what they lack. The compiler's `lib` and lint see to it that nothing else is used. */
function give(owner: object, methods: object) {
  for (const [name, value] of Object.entries(methods)) {
    if (!(name in owner)) Object.defineProperty(owner, name, { value, configurable: true, writable: true })
  }
}

type List = unknown[]

give(Array.prototype, {
  findLastIndex(this: List, test: (item: unknown, index: number, list: List) => unknown) {
    let index = this.length - 1
    while (index >= 0 && !test(this[index], index, this)) index--
    return index
  },
  findLast(this: List, test: Parameters<List['findLastIndex']>[0]) {
    return this[this.findLastIndex(test)]
  },
  toReversed(this: List) {
    return [...this].reverse()
  },
  toSorted(this: List, order?: (a: unknown, b: unknown) => number) {
    return [...this].sort(order)
  },
  toSpliced(this: List, ...change: [number, number, ...List]) {
    const copy = [...this]
    copy.splice(...change)
    return copy
  },
  with(this: List, index: number, item: unknown) {
    return this.toSpliced(index, 1, item)
  },
})

// Styles and scripts ask for the attribute; a finger can still reach what has it.
if (!('inert' in HTMLElement.prototype)) Object.defineProperty(HTMLElement.prototype, 'inert', {
  get(this: HTMLElement) { return this.hasAttribute('inert') },
  set(this: HTMLElement, isInert: boolean) { this.toggleAttribute('inert', isInert) },
})

give(AbortSignal, {
  timeout(milliseconds: number) {
    const controller = new AbortController()
    setTimeout(() => controller.abort(), milliseconds)
    return controller.signal
  },
})
