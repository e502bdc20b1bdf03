import { app, gameData } from '../../../core/app'
import { RESET_PRICE } from '../../../data/welfare/boardRules'
import { newAwardCell } from '../../../ui/dialogs/newAwardCell'
import { onPress } from '../../../ui/display/onPress'
import { BasePanel } from '../../../ui/panels/BasePanel'
import { canReset, resetBoard } from './boardReset'
import type { actMiJingCompletePanel } from './MiJingCompletePanel.layout'

/** Seconds until the window closes by itself. */
const CLOSE_AFTER = 60

/** Shown when the player reaches the end of the secret realm. */
export class MiJingCompletePanel extends BasePanel<typeof actMiJingCompletePanel> {
  constructor() {
    super('actMiJingCompletePanel.ExportJson')
    const [[templateId = 0, count = 0] = []] = gameData.templates.miJingTemplateList.itemList.at(-1)?.values ?? []
    this.getChildByName('cell').addChild(newAwardCell({ templateId, count }, { cellBackground: false }))
    this.getChildByName('numsLabel').setString(RESET_PRICE)
    this.newSeenCounter((left) => this.showTime(left)).start(CLOSE_AFTER)
    onPress(this.getChildByName('exitBtn'), () => this.dispose())
    onPress(this.getChildByName('buyBtn'), () => this.playAgain())
  }

  private showTime(left: number) {
    this.getChildByName('remainTime').setString(app.languagePack.getText('NpcPanel.text5', left))
    if (!left) this.dispose()
  }
  private playAgain() {
    if (!canReset()) return
    resetBoard()
    this.dispose()
  }
}
