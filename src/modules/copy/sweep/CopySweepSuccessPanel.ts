import { app, gameData } from '../../../core/app'
import type { CopyNewSweepInfo } from '../../../data/copy/CopyNewSweepInfo'
import { SWEEP_PRICE } from '../../../data/copy/copyRules'
import { onPress } from '../../../ui/display/onPress'
import { BasePanel } from '../../../ui/panels/BasePanel'
import type { copySweepSuccessPanel } from './CopySweepSuccessPanel.layout'

const MIDDLE = 600
/** The place of the first reward in the right half of the row. */
const REWARD = { x: 670, y: 275 }
const PITCH = 110

/** The rewards of a sweep, with a button for another one if the player can pay. */
export class CopySweepSuccessPanel extends BasePanel<typeof copySweepSuccessPanel> {
  constructor({ copyId, itemList, noAgain }: CopyNewSweepInfo) {
    super('copySweepSuccessPanel.ExportJson')
    const half = Math.ceil(itemList.length / 2)
    for (const [i, item] of itemList.entries()) {
      const grid = this.addChild(app.uiFactory.newItemGrid())
      grid.setInfo(item)
      grid.setPosition(REWARD.x + (i - half) * PITCH, REWARD.y)
    }
    const tickets = gameData.bagInfo.getItemCountByTempId(app.copyTester.sweepTicketId)
    this.getChildByName('ticketCount').setString(`${tickets}/${SWEEP_PRICE}`)

    const confirm = this.getChildByName('btnOK')
    const again = this.getChildByName('btnDo')
    if (noAgain) {
      confirm.setPositionX(MIDDLE)
      again.setVisible(false)
    }
    onPress(confirm, () => this.dispose())
    onPress(again, () => {
      app.copyTester.sweepCopy(copyId)
      this.dispose()
    })
  }
}
