import { gameData } from '../../../core/app'
import type { LevelAddTemplateInfo } from '../../../data/tables/LevelAddTemplateInfo'
import { COLORTYPE } from '../../../data/types/ColorType'
import { gainText } from '../propertyTexts'
import { CardTip } from './CardTip'

const kinds = {
  strength: {
    type: 1,
    title: '累积强化加成',
    highest: () => gameData.templates.levelAddTemplateList.strenMax,
    total: () => gameData.bagInfo.getEquipStrengthAllLv(),
    totalText: (total: number) => `当前强化+${total}级`,
    firstText: (lowest: number) => `全身装备累积强化+${lowest}级`,
    tierText: (lowest: number) => `装备累积强化+${lowest}级`,
    topText: '已达当前累积强化加成上限',
  },
  stars: {
    type: 2,
    title: '累积星级加成',
    highest: () => gameData.templates.levelAddTemplateList.starMax,
    total: () => gameData.bagInfo.getEquipStarAllLv(),
    totalText: (total: number) => `当前星级共${total}星`,
    firstText: (lowest: number) => `全身装备星级达到${lowest}星`,
    tierText: (lowest: number) => `全身装备星级达到${lowest}星`,
    topText: '已达当前装备累积星级上限',
  },
}

/** The bonus for the strengthening or the stars of all worn equipment, and the next one. */
export class LevelAddTip extends CardTip {
  constructor(kind: keyof typeof kinds) {
    const { type, title, highest, total: count, totalText, firstText, tierText, topText } = kinds[kind]
    super(title)
    const { levelAddTemplateList: tiers } = gameData.templates
    const total = count()
    const top = highest()
    const reached = tiers.getInfo(type, Math.min(total, top))
    const next = reached ? tiers.getRecord(type, reached.id + 1) : tiers.getFirstOneInfo(type)
    if (reached) this.addTier(reached, tierText)
    this.addText(`[${COLORTYPE.purpleStr}]${totalText(total)}[-]`)
    if (total >= top) this.addHeading(topText)
    else if (next) {
      this.addHeading('下级目标')
      this.addTier(next, reached ? tierText : firstText)
    }
  }

  private addTier({ lv_min: lowest, propertyList }: LevelAddTemplateInfo, textOf: (lowest: number) => string) {
    this.addText(textOf(lowest))
    const gains = propertyList.map((property) => gainText(property).replace(/\+.*/, `[${COLORTYPE.greenStr}]$&[-]`))
    this.addText(gains.join('\n'))
  }
}
