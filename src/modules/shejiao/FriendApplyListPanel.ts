import { app, gameData } from '../../core/app'
import type { EventOf } from '../../core/GameEvent'
import type { PlayerBrief } from '../../data/friend/PlayerBrief'
import { onPress } from '../../ui/display/onPress'
import { BasePanel } from '../../ui/panels/BasePanel'
import { FriendAddListItem, showPlayers } from './FriendAddListItem'
import type { friendApplyListPanel } from './FriendApplyListPanel.layout'

/** Players who want to become friends. */
export class FriendApplyListPanel extends BasePanel<typeof friendApplyListPanel> {
  constructor() {
    super('friendApplyListPanel.ExportJson')
    const { friendInfo, eventTypes } = gameData
    onPress(this.getChildByName('addAllBtn'), () => {
      for (const { roleId } of friendInfo.applyList) app.selfDataMessageSender.sendFriendApplyReply(roleId, true)
      friendInfo.clearAllResponseInfo()
    })
    // This sends nothing, so they return after the next login.
    onPress(this.getChildByName('removeAllBtn'), () => friendInfo.clearAllResponseInfo())
    this.listen(friendInfo, eventTypes.common_friendApplyUpdate, this.updateView)
    this.updateView()
  }

  private updateView(event?: EventOf<'common_friendApplyUpdate'>) {
    if (event?.data === 0) return
    const { friendInfo, eventTypes } = gameData
    const { applyList } = friendInfo
    const newItem = (player: PlayerBrief) =>
      new FriendAddListItem(player, { answer: (accept) => this.answer(player, accept) })
    showPlayers(this.getChildByName('scrollView__1'), applyList, newItem)
    this.getChildByName('empty').setVisible(!applyList.length)
    // Announces that the player has seen the applications.
    friendInfo.announce(eventTypes.common_friendApplyUpdate, 0)
  }

  /** Answers an application and closes the list. */
  private answer({ roleId }: PlayerBrief, accept: boolean) {
    gameData.friendInfo.removeResponseInfo(roleId)
    app.selfDataMessageSender.sendFriendApplyReply(roleId, accept)
    this.dispose()
  }
}
