import { gameData } from '../../core/app'
import { CATEGORYTYPE } from '../types/CategoryType'

/** A category of equipment that can join a suit, with the piece that is worn there now. */
export class SuitInfo {
  readonly itemInfo

  constructor(readonly categoryId: number) {
    this.itemInfo = gameData.bagInfo.getEquipByPos(categoryId)
  }

  /** The name of the piece; without one, of its place. */
  getName() {
    const { xiLianOpenLvTemplateList } = gameData.templates
    return this.itemInfo?.getName() ?? xiLianOpenLvTemplateList.getInfo(this.categoryId)?.name ?? ''
  }
  /** As the suit tables number them. */
  getType() {
    return CATEGORYTYPE.getSuitType(this.categoryId)
  }
  /** −1 without a piece. */
  getStage() {
    return this.itemInfo?.getPinjie() ?? -1
  }
  /** What the piece needs for a suit level. */
  getSuitEquipTemplateInfo(suitLv: number) {
    const career = gameData.selfPlayerInfo.career
    return (
      this.itemInfo &&
      gameData.templates.suitEquipTemplateList.getInfo(suitLv, this.categoryId, this.getStage(), career)
    )
  }
}
