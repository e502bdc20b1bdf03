import { format } from '../../core/formatText'
import { print } from '../../core/log'
import { languageTexts } from './languageTexts'

/** Keys that code builds from a name and a number. */
type NumberedKey = `${
  | 'numberCN'
  | 'common.personEquipName'
  | 'SceneTaskPanel.typeName'
  | 'scene.changePkModeTips'
  | 'juexueTitle'
  | 'xiulianTxt'}${number}`
export type TextKey = keyof typeof languageTexts | NumberedKey

/** Texts that code looks up by key. */
export class LanguagePack {
  private readonly texts: { readonly [key: string]: string | undefined } = languageTexts

  /**
   * Fills in {0}, {1} … Without values the placeholders stay, for callers that fill them in later. Returns "" for an
   * unknown key.
   */
  getText(key: TextKey | undefined, ...values: (string | number)[]) {
    if (key === undefined) return ''
    const text = this.texts[key]
    if (text !== undefined) return values.length ? format(text, values) : text
    print(`------语言包中未找到${key}对应信息-------`)
    return ''
  }

  /**
   * Writes a number in Chinese: 21 is 二十一, 10 is 一十. Numbers above 999 stay in digits. Returns "" for negative numbers
   * and for texts that are no numbers.
   */
  getNumberCN(value: number | string | undefined) {
    const number = Number.parseInt(String(value), 10)
    if (!(number >= 0)) return ''
    if (number > 999) return String(number)
    const word = (n: number) => this.getText(`numberCN${n}`)
    const hundreds = Math.floor(number / 100)
    const tens = Math.floor(number / 10) % 10
    const units = number % 10
    let text = hundreds ? word(hundreds) + word(11) : ''
    if (tens) text += word(tens) + word(10)
    else if (hundreds && units) text += word(0)
    return units || !text ? text + word(units) : text
  }
}
