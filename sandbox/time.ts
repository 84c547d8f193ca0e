export const DAY = 86_400_000

/** How far the clock on the wall is ahead of UTC: the demo shop lies where its shoppers are. */
const ZONE = -new Date().getTimezoneOffset() * 60_000

/** The server's way to write a moment. */
export const moment = (time: number) => new Date(time + ZONE).toISOString().slice(0, 19).replace('T', ' ')

/** When something began and ends that runs whenever the shop is opened. */
export const SEASON = [moment(Date.now() - 30 * DAY), moment(Date.now() + 90 * DAY)]

/** A day gone by, with a time on it or without. */
export const daysAgo = (days: number, time = '') => `${moment(Date.now() - days * DAY).slice(0, 10)} ${time}`.trim()

/** The day of a moment. */
export const dayOf = (time: number) => moment(time).slice(0, 10)
