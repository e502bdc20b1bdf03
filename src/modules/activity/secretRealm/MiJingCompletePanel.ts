import { gameData } from '../../../core/app'
import { RESET_PRICE } from '../../../data/welfare/boardRules'
import { newAwardCell } from '../../../ui/dialogs/newAwardCell'
import { onPress } from '../../../ui/display/onPress'
import { BasePanel } from '../../../ui/panels/BasePanel'
import { CountDownTimer, TimeFormat } from '../../../ui/time/CountDownTimer'
import { canReset, resetBoard } from './boardReset'
import type { actMiJingCompletePanel } from './MiJingCompletePanel.layout'

/** Seconds until it closes by itself. */
const PATIENCE = 60

/** The player has come to the end of the secret realm. */
export class MiJingCompletePanel extends BasePanel<typeof actMiJingCompletePanel> {
  private readonly countDown = this.keep(new CountDownTimer())

  constructor() {
    super('actMiJingCompletePanel.ExportJson')
    const [[templateId = 0, count = 0] = []] = gameData.templates.miJingTemplateList.itemList.at(-1)?.values ?? []
    this.getChildByName('cell').addChild(newAwardCell({ templateId, count }, { cellBackground: false }))
    this.getChildByName('numsLabel').setString(RESET_PRICE)
    this.countDown.setLabel(this.getChildByName('remainTime'), TimeFormat.seconds, 0, 'NpcPanel.text5')
    this.countDown.start(PATIENCE, undefined, () => this.dispose())
    onPress(this.getChildByName('exitBtn'), () => this.dispose())
    onPress(this.getChildByName('buyBtn'), () => this.playAgain())
  }

  private playAgain() {
    if (!canReset()) return
    resetBoard()
    this.dispose()
  }
}
