import { app, gameData } from '../../core/app'
import { MS, SECONDS } from '../../core/utils/times'
import { MODULETYPE } from '../../data/types/ModuleType'
import { becomePlayer } from '../../gallery/becomePlayer'
import { specimen } from '../../gallery/gallery'

/** Shows the same gifts in both windows, on a day of the role's life. */
function gifts(name: string, today: number, claimed: readonly number[]) {
  const begin = () => {
    const createTime = (gameData.serverTime.getServerTimeSec() - (today - 1) * SECONDS.day) * MS.second
    becomePlayer({ createTime, loginDays: today })
    gameData.openActivityInfo.sevenDayLoginReturn(claimed)
  }
  specimen('SevenDayPanel', name, () => {
    begin()
    app.moduleManager.openModule(MODULETYPE.sevenDay)
  })
  specimen('SevenDayLoginPanel', name, () => {
    begin()
    app.panelManager.showPanel('SevenDayLoginPanel')
  })
}
gifts('first day', 1, [])
gifts('waiting', 3, [1, 2, 3])
gifts('all claimed', 12, [1, 2, 3, 4, 5, 6, 7])
