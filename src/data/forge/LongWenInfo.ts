import { gameData } from '../../core/app'
import { print } from '../../core/log'
import { LongWenBase } from './LongWenBase'

/** A hole with or without a dragon pattern. Its experience row is that of the next level. */
export class LongWenInfo extends LongWenBase {
  isMax = false
  /** Essence for the next level. */
  upgradeCost = 0

  /** The index is 1 to 9, or 0 for a pattern that is only displayed. */
  constructor(readonly index = 0) {
    super()
  }

  /** Creates a pattern for display. Newly found patterns have level 1. */
  static of(templateId: number, level = 1) {
    const pattern = new LongWenInfo()
    pattern.setInfo(templateId, level)
    return pattern
  }
  setInfo(templateId: number, level: number) {
    if (templateId > 0) this.setItem(templateId, level, level + 1)
    else this.setItem(0, 0, 0)
    this.isMax = this.attrTemplateInfo !== undefined && !this.expTemplateInfo
    this.upgradeCost = this.expTemplateInfo?.getCostByAttrCount(this.myAttr.length) ?? 0
    if (this.itemTemplate && !this.attrTemplateInfo) print('龙纹数据报错', level, this.itemTemplate.category)
  }

  canUp() {
    return this.expTemplateInfo !== undefined && gameData.furnaceInfo.longWenJingHua >= this.upgradeCost
  }
}
