import { gameData } from '../../core/app'
import { int } from '../../core/kinds'
import { record } from '../../core/record'
import { ints } from './textKinds'

/** A step of the newbie guide: what points at the screen, and what a tap starts. */
export class GuideEffectGroupTemplateInfo extends record({
  id: int,
  clickTriggerId: int,
  effectIds: ints,
}) {
  /** Leaves out those that their table does not know. */
  get effInfos() {
    return this.effectIds.flatMap((id) => gameData.templates.newlyGuideEffTemplateList.getTemplate(id) ?? [])
  }
}
