import { gameData } from '../../core/app'
import { int } from '../../core/kinds'
import { record } from '../../core/record'
import { ints } from './textKinds'

/** A step of the newbie guide: the effects that point at the screen, and the trigger that a tap starts. */
export class GuideEffectGroupTemplateInfo extends record({
  id: int,
  clickTriggerId: int,
  effectIds: ints,
}) {
  /** The effects, without those that are missing in their table. */
  get effInfos() {
    return this.effectIds.flatMap((id) => gameData.templates.newlyGuideEffTemplateList.getTemplate(id) ?? [])
  }
}
