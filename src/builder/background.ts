const ADDRESS = /^(https?:\/\/)?[\w-]+[.:]\S+$/

/** The style of a background that a merchant gave as a colour or as the address of a picture. */
export function background(value?: string, placement = 'repeat center/100% auto') {
  if (!value) return undefined
  return { background: ADDRESS.test(value) ? `url(${JSON.stringify(value)}) ${placement}` : value }
}
