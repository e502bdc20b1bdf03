import { app, gameData } from '../../core/app'
import { MODULETYPE } from '../../data/types/ModuleType'
import { becomePlayer } from '../../gallery/becomePlayer'
import { beginServerDay } from '../../gallery/beginServerDay'
import { specimen } from '../../gallery/gallery'
import { OpenChongBangRankPanel } from './OpenChongBangRankPanel'
import { races } from './races'

const players = ['顾长风', '沈青梧', '柳三更', '叶孤鸿', '苏晚晴', '江上渔翁', '铁算盘', '小楼听雨', '欧阳惊鸿客']

/** Opens a day of the server with the player's rank in each race. */
function begin(day: number, rank: number, value: number) {
  const { openActivityInfo } = gameData
  becomePlayer({ level: 300 })
  beginServerDay(day)
  openActivityInfo.refreshOpenActivityState()
  const types = races.map(({ kind }) => openActivityInfo.getCurrentActivities(kind)[0]?.type ?? 0)
  openActivityInfo.setOpenActivityRankInfo(types.map((type) => ({ type, rank, value, name: '云中鹤' })))
}
function window(name: string, ...standing: Parameters<typeof begin>) {
  specimen('ChongBangModulePanel', name, () => {
    begin(...standing)
    app.moduleManager.openModule(MODULETYPE.openChongBang)
  })
}
window('first day', 1, 0, 1)
window('level race won', 3, 2, 300)
window('gems', 7, 5, 80)
window('battle power', 8, 51, 99_999_999)

for (const race of races.filter(({ kind }) => kind >= 51)) {
  specimen('OpenChongBangRankPanel', race.tabName, () => {
    begin(8, 4, 99_999_999)
    new OpenChongBangRankPanel(16, race).show()
    const standings = players.map((name, i) => ({ name, rank: i + 1, value: 99_999_999 - 1_234_567 * i }))
    gameData.openActivityInfo.setOpenActivityTotalRankInfo(standings)
  })
}
