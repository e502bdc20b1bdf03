import { gameData } from '../../core/app'
import { NxNode } from '../../ui/display/NxNode'
import type { friendTypeItem } from './FriendTabPanel.layout'

/** The heading of a group, with its name, the number of online players, and a red dot for unread messages. */
export class FriendMultipleListItem extends NxNode<typeof friendTypeItem> {
  constructor(private readonly group: number) {
    super('FriendTypeItem.ExportJson')
    this.setFolded(true)
    this.updateView()
    const { eventTypes, friendInfo } = gameData
    this.listen(friendInfo, eventTypes.common_friendOnlineUpdate, this.updateView)
    this.listen(friendInfo, eventTypes.common_friendListUpdate, this.updateView)
    this.listen(friendInfo, eventTypes.friendPrivateChatUpdate, this.updateView)
  }

  private updateView() {
    const { chatInfo, friendInfo } = gameData
    const { group } = this
    const isWaiting = friendInfo.friendLists[group]?.some(({ roleId }) => chatInfo.getPrivateUnreadCount(roleId))
    this.getChildByName('redDotIcon').setVisible(isWaiting ?? false)
    this.getChildByName('titleLabel').setString(friendInfo.getTitleName(group))
    this.getChildByName('numLabel').setString(
      `${friendInfo.getTypeOnLineCount(group)}/${friendInfo.getTypeCount(group)}`,
    )
  }

  setFolded(folded: boolean) {
    this.getChildByName('bgImg').setFrame(`btnNew/ui_btn2_${folded ? 2 : 1}.png`)
    this.getChildByName('stateIcon').setFrame(`flagNew/ui_arrowIcon${folded ? 2 : 3}.png`)
  }
}
