import { gameData } from '../../core/app'
import { print } from '../../core/log'
import { LongWenBase } from './LongWenBase'

/** A hole for a dragon pattern, empty or not. Its experience row is that of the next level. */
export class LongWenInfo extends LongWenBase {
  isMax = false
  /** Essence for the next level. */
  upgradeCost = 0

  /** 1 to 9; 0 for one that is only shown. */
  constructor(readonly index = 0) {
    super()
  }

  /** One that is shown by itself; as it is found, it has the first level. */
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
