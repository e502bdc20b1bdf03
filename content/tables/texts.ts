/** The texts of the description file by key. Tables contain only the keys. */
export const texts = new Map<string, string>()

/** Adds a text to the description file and returns its key, for the table row that uses it. */
export function addText(key: string | number, text: string) {
  if (texts.has(`${key}`)) throw new Error(`There are two texts with the key ${key}`)
  texts.set(`${key}`, text)
  return `${key}`
}
