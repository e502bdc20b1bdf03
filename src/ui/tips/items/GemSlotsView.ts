import { app, gameData } from '../../../core/app'
import type { StageOpenInfo } from '../../../data/items/StageOpenInfo'
import { COLORTYPE } from '../../../data/types/ColorType'
import { ICONPATHTYPE } from '../../../data/types/IconPathType'
import { NxNode } from '../../display/NxNode'
import { gainText } from '../propertyTexts'
import type { EquipFacts } from './EquipFacts'

const ROW_HEIGHT = 38
const ICON_SIZE = 32
const TEXT_X = 44

/** The places for gems in a piece of equipment, one below the other, with what is in them. */
export class GemSlotsView extends NxNode {
  private readonly parts: NxNode[] = []

  constructor(
    slots: readonly StageOpenInfo[],
    private readonly equip: EquipFacts,
  ) {
    super()
    this.setContentSize(0, slots.length * ROW_HEIGHT)
    slots.forEach((slot, i) => {
      this.showSlot(slot, (slots.length - i - 0.5) * ROW_HEIGHT)
    })
  }

  /** `y` is its middle. */
  private showSlot({ needVipLv, stoneLevel, stoneTemplate }: StageOpenInfo, y: number) {
    this.addIcon('boardNew/ui_board17.png', ICON_SIZE / 2, y)
    if ((this.equip.owner?.vipLevel ?? 0) < needVipLv) {
      this.addIcon('iconNew/ui_lockIcon.png', ICON_SIZE / 2, y)
      const text = this.addText('未开启', y)
      const flag = this.addIcon(ICONPATHTYPE.getVipIcon(needVipLv), 0, y)
      flag.setPositionX(TEXT_X + text.width + 10 + (flag.width * flag.scaleX) / 2)
    } else if (stoneLevel > 0 && stoneTemplate) {
      this.addIcon(ICONPATHTYPE.getStonePath(this.equip.template.category), ICON_SIZE / 2, y)
      const gem = gameData.templates.itemTemplateList.getItem(stoneTemplate.itemTemplateId)
      const name = COLORTYPE.colorTextByQuality(gem?.name ?? '', gem?.quality)
      this.addText(`${name} ${stoneTemplate.propertyList.map(gainText).join(' ')}`, y)
    } else this.addText('未镶嵌', y)
  }

  private add<T extends NxNode>(part: T, x: number, y: number) {
    part.setPosition(x, y)
    this.addChild(part)
    this.parts.push(part)
    return part
  }
  private addIcon(frame: string, x: number, y: number) {
    const icon = app.uiFactory.newNxSprite()
    icon.setFrame(frame)
    icon.setScale(Math.min(1, ICON_SIZE / icon.height))
    return this.add(icon, x, y)
  }
  private addText(text: string, y: number) {
    const label = app.uiFactory.newRichLabel(280, text, COLORTYPE.grayBrown, 20)
    label.setNodeContentSize()
    label.setAnchorPoint(0, 0.5)
    return this.add(label, TEXT_X, y)
  }

  override dispose() {
    for (const part of this.parts.splice(0)) part.dispose()
    super.dispose()
  }
}
