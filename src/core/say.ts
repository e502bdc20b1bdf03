import type { TextKey } from '../data/language/LanguagePack'
import { app } from './app'

/** Shows the player a short message that floats over the scene for a few seconds. */
export const say = (...message: [text: string | undefined, color?: number]) =>
  app.tipManager.floatMessages.show(...message)

/** Like `say`, with a text of the language pack. */
export const sayText = (key: TextKey | undefined, ...values: (string | number)[]) =>
  say(app.languagePack.getText(key, ...values))
