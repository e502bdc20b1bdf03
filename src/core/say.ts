import type { TextKey } from '../data/language/LanguagePack'
import { app } from './app'

/** Tells the player something short, which floats over the scene for some seconds. */
export const say = (...message: [text: string | undefined, color?: number]) =>
  app.tipManager.floatMessages.show(...message)

/** The same with a text of the language pack. */
export const sayText = (key: TextKey | undefined, ...values: (string | number)[]) =>
  say(app.languagePack.getText(key, ...values))
