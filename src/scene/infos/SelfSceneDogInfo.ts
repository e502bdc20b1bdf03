import { gameData } from '../../core/app'
import { COLORTYPE } from '../../data/types/ColorType'
import { SceneDogInfo } from './SceneDogInfo'

export class SelfSceneDogInfo extends SceneDogInfo {
  /** Whether the dog is fetching a drop. */
  picking = false
  /** Pixels per frame on the way to a drop. */
  readonly dogSpeed = 4

  override getNameColor() {
    return COLORTYPE.yellow
  }
  override canFollow() {
    return !this.picking
  }
  getIsCanPick() {
    const { template } = this
    return !!template && !!gameData.templates.petTemplateList.getInfoByStyleId(template.templateId)?.isAutoPick
  }
  /**
   * Whether it is fetching something, or still has to fetch its player's own loot. It need not fetch what others leave,
   * because there may always be more of it. A hidden dog fetches nothing.
   */
  hasLoot() {
    const { sceneInfo, showFilter } = this.sceneModule
    if (!this.getIsCanPick() || !showFilter.checkDogShow(this)) return false
    return this.picking || sceneInfo.dropList.hasOwn()
  }
}
