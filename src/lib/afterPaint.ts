/** Runs a job once what has just been drawn is on the screen. */
export const afterPaint = (job: () => void) => requestAnimationFrame(() => setTimeout(job))
