import { gameData } from '../../core/app'
import { int, text } from '../../core/kinds'
import { record } from '../../core/record'

/** Announces the next function before the player reaches its level. */
export class FunPreOpenTemplateInfo extends record({
  id: int,
  startLevel: int,
  /** The level that unlocks the function. */
  endLevel: int,
  /** The id of a function icon. */
  iconId: int,
  /** The trigger that runs when the level is reached, by its id in the triggers table. */
  openTriggerId: int,
  contentDespId: int,
  iconDesp: text,
}) {
  getIconPath() {
    return gameData.templates.iconTemplateList.getTempItemInfo(this.iconId)?.icon ?? ''
  }
}
