import { app, gameData } from '../../../core/app'
import { becomePlayer } from '../../../gallery/becomePlayer'
import { beginServerDay } from '../../../gallery/beginServerDay'
import { specimen } from '../../../gallery/gallery'

for (const career of [1, 2, 3]) {
  specimen('LuckyRechargePanel', `career ${career}`, () => {
    becomePlayer({ career })
    gameData.selfPlayerInfo.moneyInfo.totalRecharge = career - 1
    app.panelManager.showPanel('LuckyRechargePanel')
  })
  specimen('LuckyRechargeView', `career ${career}`, () => {
    becomePlayer({ career })
    app.panelManager.showPanel('LuckyRechargeView')
  })
}

/** Opens the daily rewards. `totalRecharge` are the ingots bought today. */
function daily(name: string, totalRecharge: number, lcDay: number, claimed: readonly number[] = []) {
  specimen('ActivityMRLCPanel', name, () => {
    const { openActivityInfo, selfPlayerInfo } = gameData
    becomePlayer({ lcDay })
    selfPlayerInfo.moneyInfo.totalRecharge = totalRecharge
    beginServerDay(1)
    openActivityInfo.refreshOpenActivityState()
    openActivityInfo.updateActivityRecords(claimed.map((id) => ({ id, time: 0, count: 1 })))
    app.panelManager.showPanel('ActivityMRLCPanel')
  })
}
daily('no recharge', 0, 0)
daily('first reward', 100, 2)
daily('both rewards', 99_999_999, 99)
daily('all claimed', 300, 4, [65, 66, 71, 72])
