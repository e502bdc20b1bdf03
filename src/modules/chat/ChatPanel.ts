import { app, gameData } from '../../core/app'
import type { EventOf } from '../../core/GameEvent'
import { CHANNELTYPE, MAX_LETTERS } from '../../data/types/ChannelType'
import { COLORTYPE } from '../../data/types/ColorType'
import { MODEVALUETYPE } from '../../data/types/ModeValueType'
import { MODULETYPE } from '../../data/types/ModuleType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { ChatRow } from '../../ui/chat/ChatItemView'
import { ChatLineList } from '../../ui/chat/ChatLineList'
import { isOwn } from '../../ui/chat/chatTexts'
import { HoldToTalk } from '../../ui/chat/HoldToTalk'
import { onPress } from '../../ui/display/onPress'
import { InputLabelControllerII } from '../../ui/inputs/InputLabelControllerII'
import { BasePanel } from '../../ui/panels/BasePanel'
import type { ScrollContainer } from '../../ui/scroll/ScrollContainer'
import { answerTester } from './answerTester'
import { ChatBagPanel } from './ChatBagPanel'
import type { chatPanel } from './ChatPanel.layout'
import { ClubQuestionStrip } from './quiz/ClubQuestionStrip'
import { canSpeak, namedItems, speak } from './speak'

const { system, organizeTeam, team, club, laba, tabChannelList, tabChannelGroups } = CHANNELTYPE
const tabs = [0, 1, 2, 3, 4, 5, 6] as const
const CLUB_TAB = tabChannelList.indexOf(club)

const FACES = { x: 274, y: 78 }
const BAG = { x: 107, y: 77 }
const RECORDING = { x: 240, y: 220 }

/** The chat window with all channels. When closed, it stays off screen and keeps collecting messages. */
export class ChatPanel extends BasePanel<typeof chatPanel> {
  override maskOpacity = MODEVALUETYPE.none
  private readonly lists: ChatLineList[] = tabs.map((tab) => this.newList(this.getChildByName(`chatView${tab}`)))
  private readonly input
  private tab = -1
  private clubView: 'chatView6' | 'clubQuestionChatView' = 'chatView6'
  private bagPanel: ChatBagPanel | undefined

  /** Opens the tab for this channel, or the first one. */
  constructor(channel = 0) {
    super('chatPanel.ExportJson')
    const { width, height } = this.getChildByName('labelLayer')
    this.input = this.keep(
      new InputLabelControllerII(
        this.getChildByName('labelLayer'),
        { x: 0, y: 20, width, height },
        {
          maxLength: MAX_LETTERS,
          fontSize: 22,
          placeHolder: '请输入聊天内容',
          color: COLORTYPE.white,
          isMessage: true,
        },
        app.sdk.isSupportKeyboard(),
      ),
    )
    this.input.setPlaceHolderColor(COLORTYPE.lightBrown)
    this.input.bindSubmit(() => this.send())
    for (const [tab, list] of this.lists.entries()) {
      list.show(gameData.chatInfo.getChannelList(tabChannelList[tab] ?? 0))
    }
    this.addListeners()
    this.selectChannel(Math.max(0, tabChannelList.indexOf(channel)))
    this.getChildByName('activitiyTipImg').addChild(new ClubQuestionStrip(() => this.updateActivity()))
    this.atEnd(() => {
      app.tipManager.hide()
      this.bagPanel?.dispose()
      gameData.chatTabIndex = -1
    })
  }

  /** An open chat keeps automatic actions away, like other windows. A closed one is invisible and does not count. */
  override get blocksAutomaticActions() {
    return true
  }

  private addListeners() {
    // Stops taps on the background. Unlike `blockTaps`, this plays the click sound.
    onPress(this.getChildByName('bgImg1'), () => {})
    for (const tab of tabs) onPress(this.getChildByName(`channelBtn${tab}`), () => this.selectChannel(tab))
    onPress(this.getChildByName('closeBtn'), () => this.slideAway())
    onPress(this.getChildByName('joinBtn'), () => this.join())
    onPress(this.getChildByName('lockBtn'), () => this.setLocked(!this.list?.isLocked))
    onPress(this.getChildByName('noReadImg'), () => this.setLocked(false))
    onPress(this.getChildByName('faceBtn'), () =>
      app.tipManager.showFacePicker(FACES, (code) => this.write(`#${code}`)),
    )
    onPress(this.getChildByName('bagBtn'), () => this.showBag())
    onPress(this.getChildByName('sendBtn'), () => this.send(), { ignoresSecondTap: true })
    const findTarget = () => this.findTarget()
    this.keep(new HoldToTalk(this.getChildByName('vioceBtn'), { findTarget, shortest: 1, place: RECORDING }))
    const { chatInfo, selfPlayerInfo, teamInfo, eventTypes } = gameData
    // The quiz list is left out, because it always shows the newest message.
    for (const { scrollView } of this.lists) this.listen(scrollView, eventTypes.UI_scrollView_scroll, this.onScroll)
    this.listen(chatInfo, eventTypes.chat_recordAdd, this.onRecord)
    this.listen(chatInfo, eventTypes.chatBagItemClick, this.onItemPicked)
    this.listen(selfPlayerInfo, eventTypes.playerInfo_clubUpdate, this.updateControls)
    this.listen(teamInfo, eventTypes.team_infoUpdate, this.updateControls)
  }

  /** Moves the chat off the screen, to the left. */
  private slideAway() {
    app.eventBus.announce(gameData.eventTypes.common_hideChatPanel)
  }

  // Tabs

  /** The channel of the open tab. */
  get channel() {
    return tabChannelList[this.tab] ?? 0
  }
  private get list() {
    return this.lists[this.tab]
  }

  selectChannel(tab: number) {
    gameData.chatTabIndex = tab
    this.setLocked(false)
    this.tab = tab
    this.markRead()
    for (const each of tabs) {
      const button = this.getChildByName(`channelBtn${each}`)
      button.setFrame(`btnNew/ui_btn11_${each === tab ? 2 : 1}.png`)
      button.setCaption(button.getCaption(), 22, each === tab ? COLORTYPE.textBrown : COLORTYPE.white)
      this.lists[each]?.scrollView.setVisible(each === tab)
    }
    this.updateControls()
    this.updateEmpty()
  }
  private updateEmpty() {
    this.getChildByName('empty').setVisible(this.list?.isEmpty ?? false)
  }
  private markRead() {
    const { chatInfo, eventTypes } = gameData
    if (this.channel === club) {
      chatInfo.clubNoReadCount = 0
      chatInfo.announce(eventTypes.clubChannelUpdate)
    } else if (this.channel === team) {
      chatInfo.teamNoReadCount = 0
      chatInfo.announce(eventTypes.teamChannelUpdate)
    }
  }

  /** Players without a team or guild see a button to join one. Some channels are read-only. */
  private updateControls() {
    const { channel } = this
    const { selfPlayerInfo, teamInfo, clubInfo } = gameData
    const isOutside = (channel === club && selfPlayerInfo.clubId <= 0) || (channel === team && !teamInfo.teamId)
    const isReadOnly = channel === system || channel === organizeTeam
    const canWrite = !isOutside && !isReadOnly
    const canTalk = canWrite && channel !== laba
    this.getChildByName('joinBtn').setCaption(channel === club ? '加入帮派' : '加入队伍')
    this.getChildByName('joinBtn').setVisible(isOutside)
    this.getChildByName('tipsImg').setVisible(isReadOnly)
    for (const name of ['bagBtn', 'faceBtn', 'sendBtn', 'chatTexBg', 'labelLayer'] as const) {
      this.getChildByName(name).setVisible(canWrite)
    }
    this.getChildByName('vioceBtn').setVisible(canTalk)
    this.getChildByName('vioceIcon').setVisible(!isOutside && !canTalk)
    this.getChildByName('activitiyTipImg').setVisible(canWrite && channel === club && clubInfo.isClubQuestionAct)
  }

  private join() {
    if (this.channel === team) {
      this.slideAway()
      app.eventBus.announce(gameData.eventTypes.common_showTeamPanel)
    } else if (PANELTABTYPE.canOpenPanelByID(PANELTABTYPE.clubModule, true)) {
      this.slideAway()
      app.moduleManager.openModule(MODULETYPE.club)
    }
  }

  // Messages

  private newList(view: ScrollContainer) {
    return new ChatLineList(view, { row: ChatRow.panel, left: 10, gap: 10, onUnread: () => this.showUnread() })
  }

  private onRecord({ data: record }: EventOf<'chat_recordAdd'>) {
    const tab = tabChannelGroups.findIndex((group) => group.includes(record.channel))
    if (tab < 0) return
    if (isOwn(record)) this.setLocked(false)
    this.lists[tab]?.add(record)
    this.updateEmpty()
  }

  /** Scrolling back stops new messages from moving the list. */
  private onScroll() {
    if (this.list) this.setLocked(!this.list.scrollView.isScrolledToEnd())
  }
  private setLocked(locked: boolean) {
    this.list?.setLocked(locked)
    this.getChildByName('lockBtn').setFrame(`btnNew/ui_btn103${locked ? '' : '_1'}.png`)
    this.showUnread()
  }
  private showUnread() {
    const { isLocked = false, unreadCount = 0 } = this.list ?? {}
    this.getChildByName('noReadLabel').setString(`未读消息${unreadCount}条`)
    this.getChildByName('noReadImg').setVisible(isLocked && unreadCount > 0)
  }

  // Input

  private write(text: string) {
    this.input.setString(this.input.getString() + text)
  }
  private showBag() {
    if (this.bagPanel && !this.bagPanel.released) return
    // Items whose names the player has deleted can be picked again.
    namedItems(this.input.getString())
    this.bagPanel = new ChatBagPanel()
    this.bagPanel.setPosition(BAG.x, BAG.y)
    app.layerManager.addPanel(this.bagPanel, { center: false })
  }
  private onItemPicked({ data: id }: EventOf<'chatBagItemClick'>) {
    const name = gameData.bagInfo.getItemAt(id)?.template?.name
    if (name) this.write(`[${name}]`)
  }

  private findTarget() {
    const { channel } = this
    if (!canSpeak(channel, this.input.getString(), true)) return undefined
    const { roleId: targetId, roleName: targetName } = gameData.selfPlayerInfo
    return { channel, targetId, targetName }
  }
  private send() {
    const { channel } = this
    const written = this.input.getString()
    if (answerTester(written) || !canSpeak(channel, written)) return
    const { bagInfo, templates, eventTypes } = gameData
    const { chatLaba } = templates.itemTemplateList
    if (channel === laba && bagInfo.getItemCountByTempId(chatLaba) < 1) {
      const offer = templates.shopTemplateList.getLabaShopItemByTempId(chatLaba)
      if (offer) app.eventBus.announce(eventTypes.common_showNumberPanel2, offer)
      return
    }
    if (speak(channel, written)) this.input.setString('')
  }

  // The guild quiz, whose strip takes space from the messages

  private updateActivity() {
    this.updateControls()
    if (gameData.clubInfo.isClubQuestionAct) this.initActivityView()
    else if (gameData.chatTabIndex < 0) this.endActivityView()
  }
  initActivityView() {
    this.showClubLines('clubQuestionChatView')
  }
  /** Also called whenever the chat has closed, possibly during the quiz. */
  endActivityView() {
    if (!gameData.clubInfo.isClubQuestionAct) this.showClubLines('chatView6')
  }
  private showClubLines(name: typeof this.clubView) {
    if (name === this.clubView) return
    this.clubView = name
    const before = this.lists[CLUB_TAB]
    before?.scrollView.setVisible(false)
    before?.dispose()
    const list = this.newList(this.getChildByName(name))
    this.lists[CLUB_TAB] = list
    list.scrollView.setVisible(this.channel === club)
    list.show(gameData.chatInfo.getChannelList(club))
    if (this.channel === club) this.setLocked(false)
  }
}
