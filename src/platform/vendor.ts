import { isNative } from './device'

/**
 * The service of an outside vendor: in a phone package the native plugin of that name, in a browser its stand-in.
 * Gives a function that hands the service to its caller: `payment(service => service.pay(order))`.
 */
export function vendor<Service extends object>(name: string, standIn: Service) {
  let service = isNative ? undefined : standIn
  return async <Answer>(use: (service: Service) => Promise<Answer>): Promise<Answer> => {
    service ??= (await import('@capacitor/core')).registerPlugin<Service>(name)
    return use(service)
  }
}

/** Lets a person choose, by its name, what a service that isn't there would answer. Closing the sheet takes the last answer. */
export async function choose<Answer>(title: string, detail: string, answers: Record<string, Answer>): Promise<Answer> {
  const { ask } = await import('./standIn')
  return answers[await ask(title, detail, Object.keys(answers))]!
}
