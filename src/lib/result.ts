/** The outcome of an operation of a model: what it gives, or why it can't, with a code for callers that tell failures apart. */
export type Result<Data = undefined> =
  | { isSuccess: true, data: Data }
  | { isSuccess: false, error: string, code: number | string }

export const success = <Data>(data: Data): Result<Data> => ({ isSuccess: true, data })

export const failure = (error: string, code: number | string = 0): Result<never> => ({ isSuccess: false, error, code })
