/** What the description file tells, by key; the tables hold only the keys. */
export const texts = new Map<string, string>()

/** Puts a text into the description file, and returns its key for the row that the text belongs to. */
export function say(key: string | number, text: string) {
  if (texts.has(`${key}`)) throw new Error(`There are two texts with the key ${key}`)
  texts.set(`${key}`, text)
  return `${key}`
}
