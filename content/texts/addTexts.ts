import { addText } from '../tables/texts'
import { dialogs } from './dialogs'
import { textsFromTables } from './fromTables'
import { help } from './help'
import { quizTexts } from './quiz'

/** Adds the texts that belong to no table row to the description file. */
export function addTexts() {
  for (const [key, text] of Object.entries({ ...dialogs, ...help, ...quizTexts, ...textsFromTables }))
    addText(key, text)
}
