import { app, gameData } from '../../core/app'
import { SECONDS } from '../../core/utils/times'
import type { BuffItemInfo } from '../../data/buff/BuffInfo'
import { COLORTYPE } from '../../data/types/ColorType'
import { NxNode } from '../../ui/display/NxNode'
import { SheetIcon } from '../../ui/grids/SheetIcon'
import { CountDownTimer } from '../../ui/time/CountDownTimer'
import type { buffItem } from './BuffShowPanel.layout'

const DESCRIPTION = { x: 50, y: 28, width: 245, fontSize: 18 }

/** A buff with its effect and remaining time. */
export class BuffItemView extends NxNode<typeof buffItem> {
  constructor(private readonly buff: BuffItemInfo) {
    super('buffItem.ExportJson')
    const { resourcePaths, uiFactory } = app
    const icon = this.getChildByName('cell').addChild(new SheetIcon())
    icon.showIcon(resourcePaths.getBuffIconSheetPath(), resourcePaths.getBuffIconFrame(buff.template.icon))
    icon.setPosition(5, 0)

    const left = buff.endTime - gameData.serverTime.getServerTimeSec()
    const nameLabel = this.getChildByName('nameLabel')
    const timeLabel = this.getChildByName('timeLabel')
    timeLabel.setVisible(left > 0)
    const timer = this.keep(new CountDownTimer())
    timer.setLabel(timeLabel)
    timer.startToDate(left)
    nameLabel.setString(this.getNameContent(left))
    nameLabel.fitWidth(timeLabel.x - (left > 0 ? timeLabel.width : 0) - nameLabel.x - 8)

    const { x, y, width, fontSize } = DESCRIPTION
    const description = uiFactory.newRichLabel(width, this.getDescrit(), COLORTYPE.grayBrown, fontSize, false)
    description.setPosition(x, y)
    this.addChild(description)
  }

  /** Adds the severity to the names of some buffs. */
  private getNameContent(left: number) {
    const { id, level, template } = this.buff
    const { RED_NAME_ID, RELIVE_PILAO_ID } = gameData.templates.buffTemplateList
    if (id === RED_NAME_ID) return `${template.name}   PK值:${Math.ceil(Math.max(0, left) / SECONDS.hour)}`
    return id === RELIVE_PILAO_ID ? `${template.name}   疲劳值:${level}` : template.name
  }
  private getDescrit() {
    const { id, template } = this.buff
    if (id !== gameData.templates.buffTemplateList.WORLD_LEVEL) return template.description
    const { worldLv, wordLvAdd } = gameData.selfPlayerInfo
    return `${wordLvAdd > 0 ? `杀怪经验+${wordLvAdd}%\n` : ''}当前世界等级：${worldLv}\n`
  }
}
