/** Whether something happened no longer ago than that. The phone's clock may have been set since, back or forth. */
export const isRecent = (time: number, milliseconds: number) => Math.abs(Date.now() - time) < milliseconds
