import { app, gameData } from '../../core/app'
import { FriendGroup } from '../../data/friend/FriendGroup'
import type { FriendItemInfo } from '../../data/friend/FriendItemInfo'
import { CAREERSEXTYPE } from '../../data/types/CareerSexType'
import { FUNCTIONTIPTYPE } from '../../data/types/FunctionTipType'
import { LEVELTYPE } from '../../data/types/LevelType'
import { ColorMode } from '../../platform/engine/colorModes'
import { NxNode } from '../../ui/display/NxNode'
import { onPress } from '../../ui/display/onPress'
import { showNameInRow } from '../../ui/text/showNameInRow'
import type { friendListItem } from './FriendTabPanel.layout'

const HEAD_SIZE = 84
const NAME = { ranked: 167, plain: 100, right: 290 }

/** A player in a group. A tap on the head opens the menu. */
export class FriendListItem extends NxNode<typeof friendListItem> {
  constructor(
    private readonly player: FriendItemInfo,
    private readonly group: number,
  ) {
    super('FriendListItem.ExportJson')
    const { name, level, career, careerLv, touxian } = player
    const head = this.getChildByName('headIcon')
    // Makes the head tappable before its picture is loaded.
    head.setContentSize(HEAD_SIZE, HEAD_SIZE)
    head.loadOutPic(CAREERSEXTYPE.getHeadSquarePath(career, careerLv))
    onPress(head, () => this.openMenu())

    const isPeak = LEVELTYPE.isPeak(level)
    this.getChildByName('levelBg').setFrame(`boardNew/ui_board27_${isPeak ? 1 : 2}.png`)
    this.getChildByName('levelLabel').setString(LEVELTYPE.getPlateNumber(level))
    showNameInRow(name, touxian, this.getChildByName('touxianImg'), this.getChildByName('nameLabel'), NAME)

    this.updateOnline()
    this.updateDot()
    const { friendInfo, eventTypes } = gameData
    this.listen(friendInfo, eventTypes.common_friendOnlineUpdate, this.updateOnline)
    this.listen(friendInfo, eventTypes.friendPrivateChatUpdate, this.updateDot)
  }

  private updateOnline() {
    const mode = this.player.online ? ColorMode.normal : ColorMode.gray
    this.getChildByName('headIcon').setColorMode(mode)
    this.getChildByName('levelBg').setColorMode(mode)
  }

  private updateDot() {
    const unread = gameData.chatInfo.getPrivateUnreadCount(this.player.roleId)
    this.getChildByName('redDotIcon').setVisible(unread > 0)
  }

  setSelect(selected: boolean) {
    this.getChildByName('selectIcon').setVisible(selected)
  }

  private openMenu() {
    const { friendInfo, screenWidth, screenHeight } = gameData
    const { roleId: id, serverId, name, level } = this.player
    const { friend_1, friend_2, friend_3 } = FUNCTIONTIPTYPE
    const pos = { x: screenWidth / 2 - 100, y: screenHeight - 200 }
    const isBlocked = this.group === FriendGroup.blocked
    const kind = isBlocked ? friend_1 : friendInfo.isMyFriend(id) ? friend_3 : friend_2
    app.tipManager.showFunctionTip(kind, { id, serverId, name, level, isShowHead: true, pos })
  }
}
