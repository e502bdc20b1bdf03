import { app } from '../../../core/app'
import { onPress } from '../../../ui/display/onPress'
import { BasePanel } from '../../../ui/panels/BasePanel'
import type { copyFailedPanel } from './CopyFailedPanel.layout'
import { countToClose } from './countToClose'
import { reopenDungeon } from './reopenDungeon'

/** A dungeon is lost, and may be tried again. */
export class CopyFailedPanel extends BasePanel<typeof copyFailedPanel> {
  constructor(copyId: number) {
    super('copyFailedPanel.ExportJson')
    onPress(this.getChildByName('btn0'), () => {
      if (!reopenDungeon(copyId)) app.copyTester.enterCopy(copyId, { show: true })
      this.dispose()
    })
    onPress(this.getChildByName('btn1'), () => this.dispose())
    countToClose(this, this.getChildByName('btn1'))
  }
}
