const waiting: (() => void)[] = []
const REST = 2

function next(frame = REST) {
  if (frame < REST) return void requestAnimationFrame(() => next(frame + 1))
  waiting[0]!()
  waiting.shift()
  if (waiting.length) requestAnimationFrame(() => next(0))
}

/** Runs jobs that draw much one by one, with a rest after each: what it made late has time to catch up. */
export function inTurn(job: () => void) {
  if (waiting.push(job) === 1) requestAnimationFrame(() => next())
}
