import { app, gameData } from '../../core/app'
import type { ChatRecord } from '../../data/chat/ChatRecord'
import { CAREERSEXTYPE } from '../../data/types/CareerSexType'
import { COLORTYPE } from '../../data/types/ColorType'
import { FUNCTIONTIPTYPE } from '../../data/types/FunctionTipType'
import { ICONPATHTYPE } from '../../data/types/IconPathType'
import { LEVELTYPE } from '../../data/types/LevelType'
import { NxNode } from '../display/NxNode'
import { legibleColor } from '../text/legibleColor'
import { isOwn, jobName } from './chatTexts'

const HEAD_WIDTH = 84
const MARGIN = 15
const NAME_X = 96
const NAME_Y = 68
const GAP = 6
/** The level on a corner of the head. `width` is the room inside the badge. */
const BADGE = { at: 20, scale: 1.4, width: 34, fontSize: 20 }

/** Returns the total width of the parts, each with a gap behind it. */
const lengthOf = (parts: readonly NxNode[]) => parts.reduce((sum, part) => sum + part.width * part.scaleX + GAP, 0)

/** The speaker of a line: head, level, name and rank. The own player is on the right. */
export class ChatSpeakerView extends NxNode {
  constructor(
    private readonly record: ChatRecord,
    /** If true, shows ranks, and a tap on the head opens the player's menu. Otherwise shows the time. */
    isPublic: boolean,
    width: number,
  ) {
    super()
    const isSelf = isOwn(record)
    this.showHead(isSelf ? width - HEAD_WIDTH - MARGIN : 0, isPublic && !isSelf)
    const { roleName, vipLevel } = record.sender
    const vip = isPublic && vipLevel > 0 ? [this.newPicture(ICONPATHTYPE.getVipIcon(vipLevel))] : []
    const rank = isPublic && jobName(record)
    const job = rank ? [this.newText(rank, 22, legibleColor(COLORTYPE.green, COLORTYPE.viewTxtColor))] : []
    const name = this.newText(roleName, 22)
    const time = isPublic ? [] : [this.newText(record.time, 18)]
    name.setMaxWidth(width - HEAD_WIDTH - MARGIN - GAP - lengthOf([...vip, ...job, ...time]))
    const line = isSelf ? [...vip, ...time, name, ...job] : [...vip, ...job, name, ...time]
    let x = isSelf ? width - HEAD_WIDTH - MARGIN - lengthOf(line) : NAME_X
    for (const part of line) {
      part.setAnchorPoint(0, 0.5)
      part.setPosition(x, NAME_Y)
      x += lengthOf([part])
    }
  }

  private showHead(x: number, canTap: boolean) {
    const { career, careerLevel, level } = this.record.sender
    const head = this.addChild(app.uiFactory.newNxSprite())
    head.setAnchorPoint(0, 0)
    head.setPosition(x, 1)
    // Set the size now, so that the head can be tapped before its picture is loaded.
    head.setContentSize(HEAD_WIDTH, HEAD_WIDTH)
    head.loadOutPic(CAREERSEXTYPE.getHeadSquarePath(career, careerLevel))
    if (canTap) head.addListener(this, (_head, _phase, x, y) => this.openMenu(x, y))
    const isPeak = LEVELTYPE.isPeak(level)
    const badge = this.newPicture(isPeak ? 'boardNew/ui_board27_1.png' : 'boardNew/ui_board27_2.png')
    badge.setPosition(x + BADGE.at, BADGE.at)
    badge.setScale(BADGE.scale)
    const label = this.newText(LEVELTYPE.getPlateNumber(level), BADGE.fontSize, COLORTYPE.white)
    label.setPosition(badge.x, badge.y)
    label.fitWidth(BADGE.width)
  }
  private openMenu(x: number, y: number) {
    const { roleId: id, serverId, roleName: name, level } = this.record.sender
    const { friendInfo } = gameData
    const { chatView_1, chatView_2, chatView_3 } = FUNCTIONTIPTYPE
    const kind = friendInfo.isInBlackList(id) ? chatView_1 : friendInfo.isMyFriend(id) ? chatView_3 : chatView_2
    app.tipManager.showFunctionTip(kind, { id, serverId, name, level, isShowHead: true, pos: { x, y } })
  }

  private newPicture(frame: string) {
    const picture = this.addChild(app.uiFactory.newNxSprite())
    picture.setFrame(frame)
    return picture
  }
  private newText(text: string | number, fontSize: number, color: number = COLORTYPE.viewTxtColor) {
    const label = this.addChild(app.uiFactory.newNxLabel(fontSize))
    label.setColor(color)
    label.setString(text)
    return label
  }
}
