import { gameData } from '../../core/app'
import { int, text } from '../../core/kinds'
import { record } from '../../core/record'
import { lines } from './textKinds'

/** A buff in the list of the own role. */
export class BuffTemplateInfo extends record({
  templateId: int,
  name: text,
  /** 3 = more experience. */
  type: int,
  /** The effect in numbers. For experience buffs, the second number is the percentage. */
  script: text,
  /** If empty or "0", the buff is not listed. */
  icon: text,
  description: lines,
  buffEffectId: int,
}) {
  // Part of the agreed interface, not called yet

  getEffectTemplate() {
    return gameData.templates.buffEffectTemplateList.getTemplate(this.buffEffectId)
  }
}
