import { app, gameData } from '../core/app'
import { COLORTYPE } from '../data/types/ColorType'
import { blockTaps, onQuietPress } from '../ui/display/onPress'
import { BasePanel } from '../ui/panels/BasePanel'
import type { loginNoticePanel } from './LoginNoticePanel.layout'

const TEXT_WIDTH = 625

/** The operator's announcement before the game. The login view owns this panel and shows it on request. */
export class LoginNoticePanel extends BasePanel<typeof loginNoticePanel> {
  private readonly scrollView = this.getChildByName('localScrollView')
  private readonly text = this.keep(app.uiFactory.newRichLabel(TEXT_WIDTH, '', COLORTYPE.system, 24))

  constructor() {
    super('loginNoticePanel.ExportJson')
    const { screenWidth, screenHeight, screenEdge } = gameData
    this.setPosition((screenWidth - this.width) / 2, (screenHeight - this.height) / 2)
    this.setVisible(false)
    const board = this.getChildByName('clickKiller')
    board.setContentSize(screenWidth + 2 * screenEdge, screenHeight)
    blockTaps(board)
    for (const name of ['closeBtn', 'okBtn'] as const) {
      onQuietPress(this.getChildByName(name), () => this.showNotice(false))
    }
    this.text.setNodeContentSize()
  }

  showNotice(visible: boolean) {
    this.setVisible(visible)
    if (!visible) return
    this.text.setString(app.descriptionTable.getDescription('gonggao01') || '暂无公告')
    this.scrollView.showContent(this.text)
  }
}
