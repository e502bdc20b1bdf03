import { app, gameData } from '../../core/app'
import type { EventOf } from '../../core/GameEvent'
import { say } from '../../core/say'
import { ChatRecord } from '../../data/chat/ChatRecord'
import { FriendGroup, talkGroups } from '../../data/friend/FriendGroup'
import type { FriendItemInfo } from '../../data/friend/FriendItemInfo'
import { CHANNELTYPE } from '../../data/types/ChannelType'
import { COLORTYPE } from '../../data/types/ColorType'
import { ChatRow } from '../../ui/chat/ChatItemView'
import { ChatLineList } from '../../ui/chat/ChatLineList'
import { HoldToTalk } from '../../ui/chat/HoldToTalk'
import { onPress } from '../../ui/display/onPress'
import { InputLabelController } from '../../ui/inputs/InputLabelController'
import { NxBaseTabPanel } from '../../ui/panels/NxBaseTabPanel'
import type { TabPlace } from '../../ui/panels/TabPlace'
import { FriendAddListPanel } from './FriendAddListPanel'
import { FriendMultipleListView } from './FriendMultipleListView'
import type { friendTabPanel } from './FriendTabPanel.layout'
import { readTyped } from './readTyped'
import type { ShejiaoModule } from './ShejiaoModule'

const { privateChat } = CHANNELTYPE
const MAX_LETTERS = 30
/** Margins of the messages, which extend a little beyond their view. */
const LINES = { left: 5, gap: 15, beyond: 6 }

/** Friends and other contacts, and the conversation with one of them. */
export class FriendTabPanel extends NxBaseTabPanel<ShejiaoModule, typeof friendTabPanel> {
  private readonly lines
  private readonly input
  private list: FriendMultipleListView | undefined
  /** The player on the other side of the conversation. */
  private partner: FriendItemInfo | undefined
  /** Messages of the conversation that arrived while another tab was open. */
  private unseen: ChatRecord[] = []

  constructor(place: TabPlace<ShejiaoModule>) {
    super(place, 'FriendTabPanel.ExportJson')
    const lineView = this.getChildByName('scrollView__1')
    this.lines = new ChatLineList(lineView, {
      row: ChatRow.friend,
      left: LINES.left,
      gap: LINES.gap,
      width: lineView.width + LINES.beyond,
      onDrawn: (record) => this.markRead(record),
    })
    const { width, height } = this.getChildByName('labelLayer')
    this.input = this.keep(
      new InputLabelController(
        this.getChildByName('labelLayer'),
        { x: 0, y: 20, width, height },
        {
          maxLength: MAX_LETTERS,
          fontSize: 22,
          placeHolder: '请输入聊天内容',
          color: COLORTYPE.white,
          isMessage: true,
        },
      ),
    )
    this.input.setPlaceHolderColor(COLORTYPE.lightBrown)
    this.input.bindSubmit(() => this.send())
    this.getChildByName('empty').setVisible(true)
    this.addListeners()
    this.updateView()
    this.showApplyIcon()
    this.atEnd(() => app.tipManager.hide())
  }

  private addListeners() {
    const { chatInfo, friendInfo, eventTypes } = gameData
    onPress(this.getChildByName('addBtn'), () => new FriendAddListPanel().show())
    onPress(this.getChildByName('applyBtn'), () => app.eventBus.announce(eventTypes.showFriendApplyListPanel))
    onPress(this.getChildByName('faceBtn'), () => this.showFaces())
    onPress(this.getChildByName('sendBtn'), () => this.send(), { ignoresSecondTap: true })
    if (gameData.voiceSupported) {
      this.keep(new HoldToTalk(this.getChildByName('vioceBtn'), { findTarget: () => this.findTarget() }))
    }
    this.listen(chatInfo, eventTypes.chat_recordAdd, this.onChatRecordAdded)
    this.listen(friendInfo, eventTypes.common_friendListUpdate, this.updateView)
    this.listen(friendInfo, eventTypes.common_friendSelect, this.friendSelectItem)
    this.listen(friendInfo, eventTypes.common_friendApplyUpdate, this.showApplyIcon)
  }

  // Contacts

  /** The selected player stays selected, even if he is now in another group. */
  private updateView() {
    const { friendLists } = gameData.friendInfo
    const { partner } = this
    const isPartner = ({ roleId }: FriendItemInfo) => roleId === partner?.roleId
    if (this.list?.refresh(isPartner)) return
    const node = this.getChildByName('friendNode')
    this.list?.dispose()
    this.list = node.addChild(new FriendMultipleListView(node, (player) => this.itemClickCallback(player)))
    if (!partner) return this.selectFirst()
    const group = friendLists.findLastIndex((players) => players.some(isPartner))
    if (group >= 0) this.list.setSelect(group, friendLists[group]?.find(isPartner))
  }
  /** Selects somebody whose messages the player has not read, or else the first friend. */
  private selectFirst() {
    const { chatInfo, friendInfo } = gameData
    for (const group of talkGroups) {
      const writer = friendInfo.friendLists[group]?.find(({ roleId }) => chatInfo.getPrivateUnreadCount(roleId))
      if (writer) return this.list?.setSelect(group, writer)
    }
    this.list?.setSelect(FriendGroup.friends)
  }
  private friendSelectItem({ data: id }: EventOf<'common_friendSelect'>) {
    for (const group of talkGroups) {
      const player = gameData.friendInfo.friendLists[group]?.find(({ roleId }) => roleId === id)
      if (player) return this.list?.setSelect(group, player)
    }
  }
  /** The red dot stays until the player has seen the applications. */
  private showApplyIcon(event?: EventOf<'common_friendApplyUpdate'>) {
    const isSeen = event?.data === 0
    this.getChildByName('applyBtn').setRedDot(!isSeen && gameData.friendInfo.applyList.length)
  }

  // Conversation

  private itemClickCallback(player: FriendItemInfo) {
    const isBlocked = gameData.friendInfo.isInBlackList(player.roleId)
    const isSame = player.roleId === this.partner?.roleId
    this.partner = isBlocked ? undefined : player
    this.getChildByName('talk').setVisible(!isBlocked)
    this.getChildByName('empty').setVisible(isBlocked)
    this.getChildByName('partnerLabel').setString(player.name)
    if (isBlocked || !isSame) this.unseen = []
    if (isBlocked) this.lines.clear()
    else if (!isSame) this.lines.show(gameData.chatInfo.getPrivateChatList(player.roleId) ?? [])
  }
  private onChatRecordAdded({ data: record }: EventOf<'chat_recordAdd'>) {
    const id = this.partner?.roleId
    if (record.channel !== privateChat || id === undefined) return
    if (record.targetId === id || record.sender.roleId === id) this.lines.add(record)
  }
  private markRead(record: ChatRecord) {
    if (this.getParent()) record.setUnread(false)
    else this.unseen.push(record)
  }
  override show() {
    super.show()
    for (const record of this.unseen.splice(0)) record.setUnread(false)
  }

  // Input

  /** Why no message can be sent now, or `undefined`. */
  private get refusal() {
    if (!this.partner) return '请先选择一个好友'
    return this.list?.group === FriendGroup.blocked ? '加入黑名单，不能进行聊天' : undefined
  }
  /** Whether a message can be sent. If not, a message says why. */
  private isCanChat() {
    const { refusal } = this
    if (refusal) say(refusal)
    return !refusal
  }

  private showFaces() {
    if (!this.isCanChat()) return
    // The window is in the middle of the screen, however wide that is.
    app.tipManager.showFacePicker({ x: gameData.screenWidth / 2 + 155, y: 130 }, (code) => {
      const text = this.input.getString()
      if (text.length < MAX_LETTERS) this.input.setString(`${text}#${code}`)
    })
  }
  private findTarget() {
    if (!this.isCanChat() || !this.partner) return undefined
    const { roleId: targetId, name: targetName } = this.partner
    return { channel: privateChat, targetId, targetName }
  }
  private send() {
    const target = this.findTarget()
    const message = target && readTyped(this.input)
    if (!message) return
    gameData.chatInfo.addChatRecord(ChatRecord.own({ channel: privateChat, targetId: target.targetId, message }))
    app.commonMessageSender.sendChatMessage(message, target)
    this.input.setString('')
  }
}
