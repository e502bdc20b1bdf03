import { app, gameData } from '../../../core/app'
import { CopyExpSceneInfo } from '../../../data/copy/CopyExpSceneInfo'
import { CopyCountInfo } from '../../../data/counters/CopyCountInfo'
import { COPYTYPE } from '../../../data/types/CopyType'
import { MODULETYPE } from '../../../data/types/ModuleType'
import { PANELTABTYPE } from '../../../data/types/PanelTabType'
import { becomePlayer } from '../../../gallery/becomePlayer'
import { specimen } from '../../../gallery/gallery'
import { give } from '../../../gallery/give'
import { openPage } from '../../../gallery/openPage'
import { CopyExpView } from './CopyExpView'

const { COPY_EXP } = COPYTYPE
const TICKET = 240_202
/** Each potion grants the buff with its own id. */
const POTIONS = [200_102, 200_101, 200_103]

function visit(count: Partial<CopyCountInfo>) {
  becomePlayer({ level: 300 })
  gameData.vipInfo.updateCopyStats([Object.assign(new CopyCountInfo(COPY_EXP), count)])
  openPage(CopyExpView, MODULETYPE.copy, PANELTABTYPE.copyExp, PANELTABTYPE.copySingleGroup)
}
specimen('CopyExpView', 'open', () => {
  give(TICKET, { count: 99_999 })
  visit({ enterCount: 1 })
})
specimen('CopyExpView', 'nothing left, and closed', () => {
  visit({ enterCount: 2, lastEnterTime: gameData.serverTime.getServerTimeSec() - 100 })
})

specimen('CopyExpDrugPanel', 'none', () => void app.panelManager.showPanel('CopyExpDrugPanel'))
specimen('CopyExpDrugPanel', 'some', () => {
  for (const id of POTIONS) give(id, { count: 5 })
  gameData.buffInfo.init(POTIONS.slice(0, 1).map((id) => ({ id, endTime: 2 ** 31 - 1, level: 1 })))
  app.panelManager.showPanel('CopyExpDrugPanel')
})
specimen('CopyExpGuWuPanel', 'two bought', () => {
  gameData.copyInfo.startCopy(COPY_EXP, COPY_EXP, false)
  gameData.copyInfo.getCopyInfo(CopyExpSceneInfo)?.updateNum(2, 0)
  app.panelManager.showPanel('CopyExpGuWuPanel')
})
