/** The shopper's phone asks for little movement. */
export const prefersCalm = () => matchMedia('(prefers-reduced-motion: reduce)').matches
