import { app } from '../../../core/app'
import { onPress } from '../../../ui/display/onPress'
import { ResultPanel } from '../../../ui/panels/ResultPanel'
import type { copyFailedPanel } from './CopyFailedPanel.layout'
import { reopenDungeon } from './reopenDungeon'

/** The result of a lost dungeon, with a button to try again. */
export class CopyFailedPanel extends ResultPanel<typeof copyFailedPanel> {
  constructor(copyId: number) {
    super('copyFailedPanel.ExportJson')
    onPress(this.getChildByName('btn0'), () => {
      if (!reopenDungeon(copyId)) app.copyTester.enterCopy(copyId, { show: true })
      this.dispose()
    })
    onPress(this.getChildByName('btn1'), () => this.dispose())
    this.startClosing(this.getChildByName('btn1'))
  }
}
