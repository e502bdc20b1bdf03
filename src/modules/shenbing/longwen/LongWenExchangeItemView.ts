import { app, gameData } from '../../../core/app'
import { say } from '../../../core/say'
import { LongWenInfo } from '../../../data/forge/LongWenInfo'
import type { LongWenExchangeTemplateInfo } from '../../../data/tables/LongWenExchangeTemplateInfo'
import { COLORTYPE } from '../../../data/types/ColorType'
import { NxNode } from '../../../ui/display/NxNode'
import { inList, onPress } from '../../../ui/display/onPress'
import { setNxBtnEnabled } from '../../../ui/display/setNxBtnEnabled'
import { LoneWenIcon } from '../../../ui/grids/LoneWenIcon'
import { legibleColor } from '../../../ui/text/legibleColor'
import type { longWenExchangeItemView } from './LongWenExchangeView.layout'
import { newAttributeRow, showPatternName } from './patternTexts'
import { placeInTower } from './placeInTower'

/** The color of missing requirements. */
const lacking = legibleColor(COLORTYPE.red, COLORTYPE.brown)

/** A pattern for chips. It becomes available at a stage of the tower. */
export class LongWenExchangeItemView extends NxNode<typeof longWenExchangeItemView> {
  constructor(private readonly offer: LongWenExchangeTemplateInfo) {
    super('longWenExchangeItemView.ExportJson')
    const pattern = LongWenInfo.of(offer.itemTemplateId, offer.level)
    this.addChild(new LoneWenIcon(pattern, { showTip: false })).setPosition(58, 65)
    showPatternName(this.getChildByName('txt_name'), pattern)
    const [attribute] = pattern.myAttr
    if (attribute) {
      const row = this.addChild(newAttributeRow(attribute))
      row.setPosition(109, 42)
      row.setScale(0.9)
    }
    this.getChildByName('txt_need').setString(offer.chipCost)
    this.getChildByName('txtCondi').setColor(lacking)
    onPress(this.getChildByName('btnChange'), () => this.exchange(), { ...inList, ignoresSecondTap: true })
    this.exchangeUpdate()
    this.listen(gameData.furnaceInfo, gameData.eventTypes.longWenNumUpdate, this.exchangeUpdate)
  }

  private exchangeUpdate() {
    const { offer } = this
    const isAffordable = gameData.furnaceInfo.longWenChip >= offer.chipCost
    this.getChildByName('txtCondi').setString(offer.isReached ? '' : `${placeInTower(offer.needIndex)}解锁`)
    this.getChildByName('txt_need').setColor(isAffordable ? COLORTYPE.system : lacking)
    setNxBtnEnabled(this.getChildByName('btnChange'), offer.canExchange())
  }

  private exchange() {
    const { offer } = this
    const { furnaceInfo } = gameData
    if (!offer.isReached) return
    if (furnaceInfo.longWenChip < offer.chipCost) return say('龙纹碎片不足不能兑换!')
    if (furnaceInfo.isLongWenFull()) return say('龙纹背包已达200上限！')
    furnaceInfo.longWenRequest.send(() => app.weaponMessageSender.sendLongWenExchange(offer.id))
  }
}
