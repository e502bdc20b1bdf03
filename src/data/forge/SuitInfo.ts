import { gameData } from '../../core/app'
import { CATEGORYTYPE } from '../types/CategoryType'

/** A category of equipment that can be part of a suit, with the piece that is worn now. */
export class SuitInfo {
  readonly itemInfo

  constructor(readonly categoryId: number) {
    this.itemInfo = gameData.bagInfo.getEquipByPos(categoryId)
  }

  /** Returns the name of the piece, or of its category if there is none. */
  getName() {
    const { xiLianOpenLvTemplateList } = gameData.templates
    return this.itemInfo?.getName() ?? xiLianOpenLvTemplateList.getInfo(this.categoryId)?.name ?? ''
  }
  /** Returns the type in the suit tables. */
  getType() {
    return CATEGORYTYPE.getSuitType(this.categoryId)
  }
  /** Returns −1 without a piece. */
  getStage() {
    return this.itemInfo?.getPinjie() ?? -1
  }
  /** Returns the requirements of a suit level for this piece. */
  getSuitEquipTemplateInfo(suitLv: number) {
    const career = gameData.selfPlayerInfo.career
    return (
      this.itemInfo &&
      gameData.templates.suitEquipTemplateList.getInfo(suitLv, this.categoryId, this.getStage(), career)
    )
  }
}
