import { say, texts } from '../tables/texts'
import { dialogs } from './dialogs'
import { textsFromTables } from './fromTables'
import { help } from './help'
import { quizTexts } from './quiz'
import { story } from './story'

/** Puts the texts that belong to no table row into the description file. A row's own text goes before. */
export function addTexts() {
  for (const [key, text] of Object.entries({ ...dialogs, ...help, ...story, ...quizTexts, ...textsFromTables })) {
    if (!texts.has(key)) say(key, text)
  }
}
