import { gameData } from '../../core/app'
import { int, text } from '../../core/kinds'
import { record } from '../../core/record'
import { lines } from './textKinds'

/** A buff of the own role, as its list shows it. */
export class BuffTemplateInfo extends record({
  templateId: int,
  name: text,
  /** 3 brings experience. */
  type: int,
  /** What it does, in numbers; of experience, the second number is the percentage. */
  script: text,
  /** Empty or "0": not in the list. */
  icon: text,
  description: lines,
  buffEffectId: int,
}) {
  // Agreed on, not used yet

  getEffectTemplate() {
    return gameData.templates.buffEffectTemplateList.getTemplate(this.buffEffectId)
  }
}
