/** What the description file tells, by key; the tables hold only the keys. */
export const texts = new Map<string, string>()

/** Puts a text into the description file. Answers its key, so that the text can stand in the row that it belongs to. */
export function say(key: string | number, text: string) {
  if (texts.has(`${key}`)) throw new Error(`There are two texts with the key ${key}`)
  texts.set(`${key}`, text)
  return `${key}`
}
