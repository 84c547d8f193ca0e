/** What is wrong with a value, or nothing. */
type Rule = (value: unknown) => string | undefined

const isEmpty = (value: unknown) => value === undefined || value === null || value === ''

/** Digits, letters and points as they are, where a Chinese keyboard or text has them wide. */
export const narrow = (text: string) => text.normalize('NFKC').replace(/。/g, '.')

/** A mobile number as it is typed, pasted from a contact or filled in by the phone, without blanks and the country's code. */
export const mobileDigits = (text: string) => narrow(text).replace(/\D/g, '').replace(/^(00)?86(?=1\d{10})/, '').slice(0, 11)

/** The number of an identity card or a company, which may hold letters, without the blanks and words that were pasted with it. */
export const plainNumber = (text: string) => narrow(text).replace(/[^\dA-Za-z]/g, '')

export const isMobile = (text: string) => /^1[3-9]\d{9}$/.test(text)

/** The rules of one form field, whose name stands in the messages in place of ":name". */
class Field {
  readonly rules: Rule[] = []

  constructor(private name: string) {}

  private add(message: string, passes: (value: unknown) => boolean) {
    const text = message.replace(':name', this.name)
    this.rules.push(value => passes(value) ? undefined : text)
    return this
  }

  /** A rule of the form's own. Like all rules but `required`, it passes what was left empty. */
  check(passes: (value: string) => boolean, message: string) {
    return this.add(message, value => isEmpty(value) || passes(String(value)))
  }

  required(message = ':name是必填项') {
    return this.add(message, value => !isEmpty(value) && String(value).trim() !== '')
  }

  /** A text with `min` to `max` characters. */
  string(min: number, max: number, message = `:name的长度必须在${min}到${max}之间`) {
    return this.check(text => text.length >= min && text.length <= max, message)
  }

  integer(message = ':name必须为整数') {
    return this.check(text => /^\s*[-+]?\d+\s*$/.test(text), message)
  }

  phone(message = '请输入正确的:name') {
    return this.check(isMobile, message)
  }

  email(message = '请输入正确的:name') {
    return this.check(text => /^[\w+-]+(\.[\w+-]+)*@([A-Za-z\d-]+\.)+[A-Za-z]{2,}$/.test(text), message)
  }

  idcard(message = '请输入正确的:name') {
    return this.check(text => /^(\d{15}|\d{17}[\dXx])$/.test(text), message)
  }
}

/** Starts the rules of a field: `formValidator('手机号').required().phone()`. */
export const formValidator = (name: string) => new Field(name)

export interface Problem<Key> { field: Key, message: string }

/** The first problem of each failing field, in the form's order; an empty list lets the form go. */
export function validate<Key extends string>(form: { [Name in Key]?: Field }, values: { [Name in NoInfer<Key>]?: unknown }): Problem<Key>[] {
  return (Object.keys(form) as Key[]).flatMap(field => {
    for (const rule of form[field]!.rules) {
      const message = rule(values[field])
      if (message) return [{ field, message }]
    }
    return []
  })
}
