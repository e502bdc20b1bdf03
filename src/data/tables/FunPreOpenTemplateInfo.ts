import { gameData } from '../../core/app'
import { int, text } from '../../core/kinds'
import { record } from '../../core/record'

/** Announces the next function while the player is on the way to its level. */
export class FunPreOpenTemplateInfo extends record({
  id: int,
  startLevel: int,
  /** The level that opens the function. */
  endLevel: int,
  /** A function icon. */
  iconId: int,
  /** Runs when the level is reached; a row of the triggers table. */
  openTriggerId: int,
  contentDespId: int,
  iconDesp: text,
}) {
  getIconPath() {
    return gameData.templates.iconTemplateList.getTempItemInfo(this.iconId)?.icon ?? ''
  }
}
