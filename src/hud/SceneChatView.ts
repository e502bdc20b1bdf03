import { app, gameData } from '../core/app'
import type { ChatRecord } from '../data/chat/ChatRecord'
import { CHANNELTYPE } from '../data/types/ChannelType'
import { ChatItemView, ChatRow } from '../ui/chat/ChatItemView'
import { NxNode } from '../ui/display/NxNode'
import { onPress } from '../ui/display/onPress'

const WIDTH = 317
const HEIGHT = 110

/** The area of the lines on the board. */
const LINES = { x: 5, y: 2, width: 310, height: 106 }
const GAP = 3
const MAX_LINES = 4
const LINES_DEPTH = 3

const BUTTON_X = -30
const LOWER = 29.5
const UPPER = 84.5

/**
 * The last lines of the chat, over the map. A tap on a line, on the board or on the buttons of team and guild opens the
 * chat window.
 */
export class SceneChatView extends NxNode {
  private readonly lines = this.addChild(new NxNode(), LINES_DEPTH)
  private readonly items: ChatItemView[] = []
  /** Lines that arrived since the last drawn frame. */
  private newLines: ChatRecord[] = []
  private readonly teamButton = this.addButton('sceneIconNew/ui_teamChatIcon.png', CHANNELTYPE.team)
  private readonly clubButton = this.addButton('sceneIconNew/ui_clubChatIcon.png', CHANNELTYPE.club)

  constructor() {
    super()
    const board = this.addChild(app.uiFactory.newBoard('plate/float.png', WIDTH, HEIGHT))
    board.setPosition(WIDTH / 2, HEIGHT / 2)
    onPress(board, () => openChat(CHANNELTYPE.world))
    this.lines.setPosition(LINES.x, LINES.y)
    this.updateView()
    const { teamInfo, selfPlayerInfo, chatInfo, eventTypes } = gameData
    this.listen(teamInfo, eventTypes.team_infoUpdate, this.updateView)
    this.listen(selfPlayerInfo, eventTypes.playerInfo_clubUpdate, this.updateView)
    this.listen(chatInfo, eventTypes.clubChannelUpdate, this.updateView)
    this.listen(chatInfo, eventTypes.teamChannelUpdate, this.updateView)
  }

  private addButton(frame: string, channel: number) {
    const button = this.addChild(app.uiFactory.newNxSprite())
    button.setFrame(frame)
    const dot = button.addChild(app.uiFactory.newNxSprite())
    dot.setFrame('flagNew/ui_flagImg1.png')
    dot.setPosition(button.width - 8, button.height - 8)
    onPress(button, () => openChat(channel))
    return { button, dot }
  }

  /** A single button is at the lower place. With two, the team button is above the guild button. */
  private updateView() {
    const { teamInfo, selfPlayerInfo, chatInfo } = gameData
    const hasTeam = teamInfo.teamId > 0
    const hasClub = selfPlayerInfo.clubId > 0
    const { teamButton, clubButton } = this
    teamButton.button.setVisible(hasTeam)
    clubButton.button.setVisible(hasClub)
    teamButton.dot.setVisible(chatInfo.teamNoReadCount > 0)
    clubButton.dot.setVisible(chatInfo.clubNoReadCount > 0)
    clubButton.button.setPosition(BUTTON_X, LOWER)
    teamButton.button.setPosition(BUTTON_X, hasClub ? UPPER : LOWER)
  }

  /** Shows the line in the next drawn frame, so that only the last of many simultaneous lines are created. */
  addChatItem(record: ChatRecord) {
    this.newLines = [...this.newLines, record].slice(-MAX_LINES)
    this.everyPicture(this.showNewLines)
  }
  private showNewLines() {
    app.ticker.removeRenderCallback(this.showNewLines, this)
    for (const record of this.newLines.splice(0)) {
      this.items.push(this.lines.addChild(new ChatItemView(record, ChatRow.strip, LINES.width)))
    }
    for (const item of this.items.splice(0, this.items.length - MAX_LINES)) item.dispose()
    this.arrange()
  }
  /**
   * Arranges the lines from the upper edge down. Removes old lines that do not fit completely; a single line that is
   * too long shows its beginning.
   */
  private arrange() {
    const { items } = this
    const { width, height } = LINES
    let needed = items.reduce((sum, item) => sum + item.getHeight() + GAP, -GAP)
    while (needed > height && items.length > 1) {
      const [oldest] = items.splice(0, 1)
      needed -= (oldest?.getHeight() ?? 0) + GAP
      oldest?.dispose()
    }
    let top: number = height
    for (const item of items) {
      item.setPosition(0, top - item.getCurrentY())
      top -= item.getHeight() + GAP
    }
    const whole = Math.max(0, ...(items[0]?.lineTops ?? []).filter((line) => line <= height))
    this.lines.setClip(needed > height ? { x: 0, y: height - whole, width, height: whole } : undefined)
  }
  clearChatItems() {
    this.newLines = []
    for (const item of this.items.splice(0)) item.dispose()
  }
}

function openChat(channel: number) {
  app.eventBus.announce(gameData.eventTypes.common_showChatPanel, channel)
}
