import type { PopupKey } from '../../app/popups'
import { app, gameData } from '../../core/app'
import { row } from '../../data/tables/templateFile'
import { COPYTYPE } from '../../data/types/CopyType'
import { MODULETYPE } from '../../data/types/ModuleType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { WarComplateInfo } from '../../data/war/WarComplateInfo'
import { arrived } from '../../gallery/arrived'
import { becomePlayer } from '../../gallery/becomePlayer'
import { specimen } from '../../gallery/gallery'
import { openPage } from '../../gallery/openPage'
import {
  PavilionMastersAnswer,
  PavilionRankingAnswer,
  SportsLeadersAnswer,
  SportsRankingAnswer,
  WarCompleteAnswer,
} from '../../net/war/warMessages'
import { WaJianGePanel } from './WaJianGePanel'
import { WarSportsPanel } from './WarSportsPanel'
import { WarSportsRankAwardPanel } from './WarSportsRankAwardPanel'

const names = ['欧阳惊鸿客', '顾长风', '柳三更', '叶孤鸿', '苏晚晴', '江上渔翁', '铁算盘', '小楼听雨']

for (const [name, count] of [
  ['champions', 3],
  ['nobody', 0],
] as const) {
  specimen('WarSportsPanel', name, () => {
    becomePlayer()
    openPage(WarSportsPanel, MODULETYPE.battle, PANELTABTYPE.warSportsPlace)
    const leaders = names.slice(0, count).map((name, i) => ({ rank: i + 1, career: i + 1, name }))
    gameData.warInfo.warSportsInfo.setPanelRankInfo(arrived(SportsLeadersAnswer, { leaders }))
  })
}
specimen('WarSportsRankAwardPanel', 'many', () => {
  becomePlayer({ roleName: '沈青梧', touXian: 18 })
  new WarSportsRankAwardPanel().show()
  const rows = Array.from({ length: 24 }, (_, i) => ({
    rank: i + 1,
    name: names[i % names.length] ?? '',
    career: 1 + (i % 3),
    careerLevel: i % 6,
    touXian: Math.max(0, 18 - 2 * i),
    score: i ? 9000 - 300 * i : 99_999_999,
  }))
  gameData.warInfo.warSportsInfo.setPanelAwardRankInfo(
    arrived(SportsRankingAnswer, { rows, selfRank: 99, selfScore: 120 }),
  )
})

for (const [name, layers] of [
  ['overlord of the top', [2, 5]],
  ['overlord of the third layer', [3]],
  ['nobody', []],
] as const) {
  specimen('WaJianGePanel', name, () => {
    becomePlayer()
    openPage(WaJianGePanel, MODULETYPE.battle, PANELTABTYPE.warJianGe)
    const masters = layers.map((layer) => {
      const master = { roleId: 1, serverId: 1, touXian: 3, level: 60, fightValue: 32_000, baZhuRoleName: '欧阳惊鸿客' }
      return { ...master, layer, career: 1 + (layer % 3), style: new Map<number, number>() }
    })
    gameData.warInfo.warJianGeInfo.warDouFaBaZhuInfoReturn(arrived(PavilionMastersAnswer, { masters }).masters)
  })
}
for (const [name, count] of [
  ['many', 24],
  ['nobody', 0],
] as const) {
  specimen('WarJianGeRankPanel', name, () => {
    becomePlayer({ roleName: '沈青梧', touXian: 6 })
    app.panelManager.showPanel('WarJianGeRankPanel', 5)
    const rows = Array.from({ length: count }, (_, i) => ({
      rank: i + 1,
      roleId: i + 1,
      serverId: 1,
      name: names[i % names.length] ?? '',
      touXian: Math.max(0, 18 - 2 * i),
      swords: i ? 60 - i : 32_767,
      bravery: i ? 900 - 20 * i : 32_767,
    }))
    const self = { rank: 99, swords: 0, bravery: 20 }
    gameData.warInfo.warJianGeInfo.warDouFaRankReturn(arrived(PavilionRankingAnswer, { unused: 0, rows, self }))
  })
}

/** Opens a result as an answer from the server would. */
function result(key: PopupKey, name: string, warId: number, values: Partial<WarComplateInfo>) {
  specimen(key, name, () => {
    becomePlayer()
    const panel = app.panelManager.showPanel(key) as unknown as { setData(result: WarComplateInfo): void }
    const result = row(WarComplateInfo, { warId, otherName: '欧阳惊鸿客', ...values })
    panel.setData(arrived(WarCompleteAnswer, { result }).result)
  })
}
const { WARSPORTS_ID, MAN_ARENA, WAR2v2_ID } = COPYTYPE
result('WarComplatePanel', 'sports, victory', WARSPORTS_ID, {
  isWin: true,
  value1: 40,
  value2: 600_000,
  value3: 20,
  value4: 3,
})
result('WarComplatePanel', 'sports, defeat after ten fights', WARSPORTS_ID, { isWin: false, value4: 11 })
result('WarComplatePanel', 'arena, new best', MAN_ARENA, {
  ...{ isWin: true, value1: 998, value2: 999, value3: 999, value4: 600_000, value5: 20, value6: 100 },
  ...{ value7: 5, value8: 4, value9: 4 },
})
result('WarSportsResultPanel', 'pairs, victory', WAR2v2_ID, { isWin: true, value1: 100, value2: 99_999_999 })
result('WarSportsResultPanel', 'sports, defeat', WARSPORTS_ID, { isWin: false, value1: 10, value3: 20, value4: 10 })
