import { app } from '../../../core/app'
import { CopyNewSweepInfo } from '../../../data/copy/CopyNewSweepInfo'
import { COPYTYPE } from '../../../data/types/CopyType'
import { becomePlayer } from '../../../gallery/becomePlayer'
import { specimen } from '../../../gallery/gallery'
import { give } from '../../../gallery/give'
import { CopySweepPanel } from './CopySweepPanel'

const { COPY_WYMS } = COPYTYPE
const rewards = [140_001, 180_001, 200_001, 240_001, 250_101]

for (const tickets of [2, 120]) {
  specimen('CopySweepPanel', `${tickets} tickets`, () => {
    becomePlayer()
    give(app.copyTester.sweepTicketId, { count: tickets })
    new CopySweepPanel(COPY_WYMS).show()
  })
}
for (const count of [0, 1, 2, 5]) {
  specimen('CopySweepSuccessPanel', `${count} rewards`, () => {
    becomePlayer()
    give(app.copyTester.sweepTicketId, { count: 12 })
    const sweep = new CopyNewSweepInfo(
      COPY_WYMS,
      rewards.slice(0, count).map((templateId, i) => ({ templateId, count: 40 * i + 1 })),
    )
    sweep.noAgain = count < 2
    app.panelManager.showPanel('CopySweepSuccessPanel', sweep)
  })
}
