import { app, gameData } from '../../../core/app'
import type { StageOpenInfo } from '../../../data/items/StageOpenInfo'
import { COLORTYPE } from '../../../data/types/ColorType'
import { ICONPATHTYPE } from '../../../data/types/IconPathType'
import { NxNode } from '../../display/NxNode'
import { gainText } from '../propertyTexts'
import type { EquipFacts } from './EquipFacts'

const WIDTH = 311
const ICON_SIZE = 32
const TEXT_X = 44
const GAP = 6

/** A slot for a gem in a piece of equipment, with its gem. */
export class GemSlotView extends NxNode {
  constructor({ needVipLv, stoneLevel, stoneTemplate }: StageOpenInfo, { owner, template }: EquipFacts) {
    super()
    const isLocked = (owner?.vipLevel ?? 0) < needVipLv
    const gem = stoneLevel > 0 ? stoneTemplate : undefined
    const text = app.uiFactory.newRichLabel(WIDTH - TEXT_X, '未镶嵌', COLORTYPE.grayBrown, 20)
    text.setNodeContentSize()
    if (isLocked) text.setString('未开启')
    else if (gem) {
      const item = gameData.templates.itemTemplateList.getItem(gem.itemTemplateId)
      const name = COLORTYPE.colorTextByQuality(item?.name ?? '', item?.quality)
      text.setString(`${name}\n${gem.propertyList.map(gainText).join(' ')}`)
    }
    this.setContentSize(WIDTH, Math.max(text.height, ICON_SIZE) + GAP)
    this.add(text, TEXT_X)
    this.addIcon('boardNew/ui_board17.png')
    if (isLocked) {
      this.addIcon('iconNew/ui_lockIcon.png')
      this.addIcon(ICONPATHTYPE.getVipIcon(needVipLv), TEXT_X + text.width + 10)
    } else if (gem) this.addIcon(ICONPATHTYPE.getStonePath(template.category))
  }

  /** Adds a part that is centred vertically. */
  private add(part: NxNode, x: number) {
    part.setAnchorPoint(0, 0.5)
    part.setPosition(x, this.height / 2)
    this.addChild(part)
  }
  private addIcon(frame: string, x?: number) {
    const icon = app.uiFactory.newNxSprite()
    icon.setFrame(frame)
    icon.setScale(Math.min(1, ICON_SIZE / icon.height))
    this.add(icon, x ?? (ICON_SIZE - icon.width * icon.scaleX) / 2)
  }
}
