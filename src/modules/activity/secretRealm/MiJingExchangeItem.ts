import { gameData } from '../../../core/app'
import { COLORTYPE } from '../../../data/types/ColorType'
import { NAMETYPE } from '../../../data/types/NameType'
import { newAwardCell } from '../../../ui/dialogs/newAwardCell'
import { NxNode } from '../../../ui/display/NxNode'
import { inList, onPress } from '../../../ui/display/onPress'
import { legibleColor } from '../../../ui/text/legibleColor'
import type { actMiJingExchangeItem } from './MiJingExchangePanel.layout'
import type { ScrollOffer } from './scrollOffers'

const STEPS_PER_TIER = 10

/** A piece of equipment, its price, and the step to which it raises the worn piece. */
export class MiJingExchangeItem extends NxNode<typeof actMiJingExchangeItem> {
  constructor(
    private readonly offer: ScrollOffer,
    onExchange: (offer: ScrollOffer) => void,
  ) {
    super('actMiJingExchangeItem.ExportJson')
    const { rewardId, materialId, price, category, isAchieved } = offer
    const { itemTemplateList } = gameData.templates
    const reward = itemTemplateList.getItem(rewardId)
    const title = this.getChildByName('titleLabel')
    title.setString(reward?.name ?? '')
    title.setColor(legibleColor(COLORTYPE.getColorByQuality(reward?.quality), COLORTYPE.brown))
    const cell = newAwardCell({ templateId: rewardId, count: 1 }, { cellBackground: false, swallow: false })
    this.getChildByName('cell').addChild(cell)
    this.getChildByName('goodsNameLabel').setString(`${itemTemplateList.getItem(materialId)?.name}*${price}`)
    this.getChildByName('stageLabel').setString(`${nextStep(category)}阶`)
    this.getChildByName('okBtn').setVisible(!isAchieved)
    this.getChildByName('hasGetFlag').setVisible(isAchieved)
    onPress(this.getChildByName('okBtn'), () => onExchange(offer), { ...inList, ignoresSecondTap: true })
  }

  setExchangeGoodsNums(owned: number) {
    const isEnough = owned >= this.offer.price
    const color = isEnough ? COLORTYPE.white : legibleColor(COLORTYPE.red, COLORTYPE.white)
    this.getChildByName('goodsNameLabel').setColor(color)
    this.getChildByName('okBtn').setFrame(`btnNew/ui_btn1_${isEnough ? 1 : 5}.png`)
  }
}

/** Returns the step within its tier that the worn piece would reach. */
function nextStep(category: number) {
  const { equipStage = 0 } = gameData.bagInfo.getEquipByPos(category) ?? {}
  return Math.min(STEPS_PER_TIER, NAMETYPE.getStageInTier(equipStage) + 1)
}
