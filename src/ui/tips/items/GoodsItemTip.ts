import { app, gameData } from '../../../core/app'
import { getDotValue } from '../../../core/utils/numberTexts'
import type { ItemTemplateInfo } from '../../../data/tables/ItemTemplateInfo'
import { CATEGORYTYPE } from '../../../data/types/CategoryType'
import { COLORTYPE } from '../../../data/types/ColorType'
import { LEVELTYPE } from '../../../data/types/LevelType'
import type { NxNode } from '../../display/NxNode'
import { roomBeside, scrollIfTall } from '../../scroll/scrollIfTall'
import { legibleColor } from '../../text/legibleColor'
import { ClubAddTip } from './ClubAddTip'
import type { goodsItemTip } from './GoodsItemTip.layout'
import { ItemTip } from './ItemTip'
import { TIPPLACE } from './itemActions'
import type { KnownItem } from './KnownItem'
import { newPriceRow } from './priceRow'
import { TipRow } from './TipRow'

const HEAD_HEIGHT = 164
/** High enough for the decorated corners. */
const MARGIN = 30
const SIDE = 24

/** The tip of an item that is not equipment, or of any item template. */
export class GoodsItemTip extends ItemTip<typeof goodsItemTip> {
  private readonly grid = this.getChildByName('cellBg').addChild(app.uiFactory.newItemGrid())
  private readonly row: NxNode | undefined

  /** `place` is one of `TIPPLACE`. */
  constructor(item: KnownItem, place: number = TIPPLACE.none) {
    super('goodsItemTip.ExportJson')
    this.removeBgClick(this.getChildByName('bg1'))
    this.showItem(item)
    const row = newRow(item, place)
    this.row = row && this.addChild(row)
    this.arrange(describe(item.template))
    this.addActions(item, place, { getCount: row instanceof ClubAddTip ? () => row.getCurNum() : undefined })
  }

  private showItem(item: KnownItem) {
    const { name, quality, useLevel, category } = item.template
    this.grid.setTipEnabled(false)
    this.grid.setShowCount(false)
    this.grid.setInfo(item)
    const nameLabel = this.getChildByName('nameLabel')
    nameLabel.setString(name)
    nameLabel.setColor(legibleColor(COLORTYPE.getColorByQuality(quality), COLORTYPE.brown))
    this.getChildByName('fightLabel').setString(typeName(category))
    const level = this.getChildByName('fightLabel1')
    level.setString(LEVELTYPE.getLevel(useLevel))
    if (useLevel > gameData.selfPlayerInfo.level) level.setColor(legibleColor(COLORTYPE.red, COLORTYPE.brown))
  }

  /** Stacks the parts from the bottom up. */
  private arrange(description: string) {
    let y = MARGIN
    if (this.row) {
      this.row.setPosition(SIDE, y)
      y += this.row.height + 10
      const line = this.newLine()
      line.setPosition((this.width - line.width) / 2, y)
      y += 10
    }
    // Descriptions of one character are only placeholders in the table.
    if (description.length > 1) {
      const text = this.newRichLabel(this.width - 2 * SIDE, description)
      text.setTextColor(COLORTYPE.system)
      text.setNodeContentSize()
      const view = this.addChild(scrollIfTall(text, roomBeside(y + 4 + HEAD_HEIGHT)))
      view.setPosition(SIDE, y)
      y += view.height + 4
    }
    y += HEAD_HEIGHT
    this.getChildByName('layerHead').setPositionY(y)
    this.getChildByName('bg1').setContentSize(this.width, y)
    this.setContentSize(this.width, y)
  }
}

/** Returns the row with the price if the item is for sale in this place, or else with the daily limit. */
function newRow(item: KnownItem, place: number) {
  if (place === TIPPLACE.guildWarehouse) return new ClubAddTip(item)
  if (place === TIPPLACE.marketOffer) return newPriceRow(item, place)
  const { dayLimitUseType, dayLimitUseNum } = item.template
  if (!dayLimitUseType) return undefined
  const uses = gameData.bagInfo.dayLimtList.get(dayLimitUseType) ?? 0
  const isUsedUp = uses >= dayLimitUseNum
  return new TipRow({
    caption: '今日：',
    value: `${uses}/${isUsedUp ? uses : dayLimitUseNum}`,
    color: isUsedUp ? COLORTYPE.red : COLORTYPE.green,
  })
}

/** Equipment appears in this tip if only its template is known. */
const typeName = (category: number) =>
  CATEGORYTYPE.isTotalEquip(category)
    ? CATEGORYTYPE.getEquipPartName(category)
    : CATEGORYTYPE.getGoodsItemType(category) || '道具'

/** Returns the description. For items that give experience, it contains the amount at the player's level. */
function describe(template: ItemTemplateInfo) {
  const text = template.getItemDescription()
  if (template.category !== CATEGORYTYPE.EXP_DAN_RATE) return text
  const { templates, selfPlayerInfo } = gameData
  const rate = templates.playerLevelTemplateList.getInfo(selfPlayerInfo.level)?.expRate ?? 0
  const [share = 0] = template.effectParams
  return text.replace('{0}', getDotValue(Math.floor((rate * share) / 100)))
}
