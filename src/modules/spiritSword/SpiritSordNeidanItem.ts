import { app, gameData } from '../../core/app'
import type { HorseNeidanTemplateInfo } from '../../data/tables/HorseNeidanTemplateInfo'
import { COLORTYPE } from '../../data/types/ColorType'
import { PROPERTYTYPE } from '../../data/types/PropertyType'
import { ExpShowView } from '../../ui/bars/ExpShowView'
import { NxNode } from '../../ui/display/NxNode'
import { inList, onPress } from '../../ui/display/onPress'
import { setNxBtnEnabled } from '../../ui/display/setNxBtnEnabled'
import { legibleColor } from '../../ui/text/legibleColor'
import type { spiritSordNeidanItem } from './SpiritSordNeidanItem.layout'

const NAME_COLOR = 0x6a362f
const VALUE_COLOR = 0x4af050
const FONT_SIZE = 16

/**
 * A kind of pill for the spirit sword. The row shows the state at its creation. Nothing uses it yet, because the popup
 * has the partner's rows.
 */
export class SpiritSordNeidanItem extends NxNode<typeof spiritSordNeidanItem> {
  constructor({ templateId, numLimit }: HorseNeidanTemplateInfo) {
    super('spiritSordNeidanItem.ExportJson')
    const { partnerInfo } = gameData.upgSysTotalInfo
    const owned = gameData.bagInfo.getItemCountByTempId(templateId)
    const cell = this.getChildByName('cellImg').addChild(app.uiFactory.newItemGrid({ swallow: false }))
    cell.setShowCount(false)
    cell.setTempInfoId(templateId)
    const bar = this.getChildByName('barNode').addChild(new ExpShowView(322, 29))
    bar.setNum(partnerInfo.neidanList.get(templateId) ?? 0, numLimit)
    this.getChildByName('myCountLabel').setString(owned)
    const color = owned < 1 ? COLORTYPE.red : COLORTYPE.green
    this.getChildByName('myCountLabel').setColor(legibleColor(color, COLORTYPE.brown))
    this.showProperties(partnerInfo.getNeidanAttr(templateId))
    const button = this.getChildByName('optionBtn')
    setNxBtnEnabled(button, owned > 0)
    const eat = () => app.upgSysInfoMessageSender.sendPartnerNeidanUse(templateId)
    onPress(button, () => partnerInfo.pillRequest.send(eat), inList)
  }

  /** `totals` is indexed by attribute id. */
  private showProperties(totals: readonly number[]) {
    const text = this.getChildByName('propertyNode').addChild(app.uiFactory.newRichText())
    text.setAnchorPoint(0, 0.5)
    for (const [id, total] of totals.entries()) {
      if (!total) continue
      text.pushBackElement(0, NAME_COLOR, 255, PROPERTYTYPE.getPropertyName(id), '', FONT_SIZE)
      text.pushBackElement(0, legibleColor(VALUE_COLOR, COLORTYPE.brown), 255, `+${total}  `, '', FONT_SIZE)
    }
  }
}
