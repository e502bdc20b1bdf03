import { beforeEach, expect, it } from 'vitest'
import { places } from '../../../content/tables/places'
import { TestClient } from '../../../test/client'
import { dataOf } from '../../../test/events'
import { app, gameData } from '../../core/app'
import { row } from '../../data/tables/templateFile'
import { COPYTYPE } from '../../data/types/CopyType'
import { MODULETYPE } from '../../data/types/ModuleType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { WarComplateInfo } from '../../data/war/WarComplateInfo'
import { CopyEnterAnswer, CopyExitAnswer, CopyExitRequest } from '../../net/copy/copyMessages'
import {
  PavilionMasterAnswer,
  PavilionMastersAnswer,
  PavilionRankingAnswer,
  PavilionRankingRequest,
  SportsLeadersAnswer,
  SportsRankingAnswer,
  WarCompleteAnswer,
} from '../../net/war/warMessages'

const { warSportsPlace, warJianGe, manArean } = PANELTABTYPE
const { MAN_ARENA, WAR2v2_ID, WARSPORTS_ID } = COPYTYPE

let client: TestClient
beforeEach(async () => {
  client = await TestClient.onMap(places.town, { level: 200, roleName: '云中鹤' })
})

it('opens the arena in its own window and keeps its tab until another one is requested', () => {
  const asked = dataOf(app.eventBus, gameData.eventTypes.man_arena_show_panel)
  client.open(MODULETYPE.battle, manArean)
  expect([asked.length, client.sees('战 场')]).toEqual([1, []])
  app.panelManager.hidePanel('ManArenaPanel')
  client.open(MODULETYPE.battle, warJianGe)
  client.open(MODULETYPE.battle)
  expect(client.sees('第五层霸主', '战 场')).toHaveLength(2)
  client.open(MODULETYPE.battle, warSportsPlace)
  expect(client.sees('排行奖励', '第五层霸主')).toEqual(['排行奖励'])
  client.tapNamed('closeBtn')
  client.open(MODULETYPE.battle, warJianGe)
  expect(client.sees('第五层霸主')).toHaveLength(1)
})

it('shows the three best of the sports battle, and the award for each rank', () => {
  client.open(MODULETYPE.battle)
  client.receive(SportsLeadersAnswer, { leaders: [{ rank: 2, career: 1, name: '顾长风' }] })
  expect(client.texts.filter((text) => ['顾长风', '虚位以待'].includes(text))).toEqual([
    '虚位以待',
    '顾长风',
    '虚位以待',
  ])

  client.tapText('排行奖励')
  const rows = [2, 20, 21, 101].map((rank) => {
    return { rank, name: `第${rank}`, career: 1, careerLevel: 0, score: 1000 - rank, touXian: 0 }
  })
  for (const selfScore of [707, 808]) client.receive(SportsRankingAnswer, { rows, selfRank: 99, selfScore })
  client.tick(10)
  expect(client.sees('20', '21', '20+', '707', '808')).toEqual(['20', '20+', '808'])
  // There are awards for the first fifty places.
  const [second = client.named('stageBoxIcon'), ...others] = client.nodes.filter(({ name }) => name === 'stageBoxIcon')
  expect(others).toHaveLength(2)
  client.tap(second)
  client.tick(5)
  expect(client.texts.filter((text) => / x \d/.test(text))).toEqual(['侠义值 x 85', '绑定元宝 x 85'])
})

it('shows the highest overlord of the pavilion, the other layers, and their rankings', () => {
  client.open(MODULETYPE.battle, warJianGe)
  const master = { roleId: 1, serverId: 1, touXian: 0, level: 60, fightValue: 1, career: 1, style: new Map() }
  const masters = [2, 3].map((layer) => ({ ...master, layer, baZhuRoleName: `霸主${layer}` }))
  client.receive(PavilionMastersAnswer, { masters })
  expect(client.sees('第三层霸主', '霸主3')).toHaveLength(2)
  client.tapNamed('btnRight')
  client.receive(PavilionMasterAnswer, { name: '霸主3', swords: 9 })
  expect(client.sees('第四层霸主', '霸主3')).toEqual(['第四层霸主'])
  client.tapNamed('btnRight', 'btnRight')
  expect(client.sees('第一层霸主')).toHaveLength(1)
  client.tapNamed('btnLeft')
  expect(client.sees('第五层霸主')).toHaveLength(1)

  client.tapText('排行榜')
  expect(client.sent(PavilionRankingRequest)).toEqual([{ layer: 5 }])
  const best = { rank: 1, roleId: 1, touXian: 0, serverId: 1, name: '顾长风', swords: 31, bravery: 410 }
  for (const swords of [3, 4]) {
    client.receive(PavilionRankingAnswer, { unused: 0, rows: [best], self: { rank: 25, swords, bravery: 60 } })
  }
  client.tick(10)
  expect(client.sees('霸主5层', '顾长风', '31', '410', '云中鹤', '20+', '3', '4')).toEqual([
    '霸主5层',
    '顾长风',
    '31',
    '410',
    '云中鹤',
    '20+',
    '4',
  ])
  app.panelManager.hidePanel('WarJianGeRankPanel')
  client.tapNamed('btnLeft')
  client.tapText('排行榜')
  expect(client.sees('霸主4层', '顾长风')).toEqual(['霸主4层'])
})

function end(warId: number, isWin: boolean, ...numbers: number[]) {
  const values = Object.fromEntries(numbers.map((value, i) => [`value${i + 1}`, value]))
  const result = row(WarComplateInfo, { warId, isWin, otherName: '顾长风', ...values }) as WarComplateInfo
  client.receive(WarCompleteAnswer, { result })
}
const limit = '（已达今日获取上限）'
it.each<[string, [warId: number, isWin: boolean, ...values: number[]], string[]]>([
  ['sports', [WARSPORTS_ID, true, 30, 123_456, 20, 10], ['恭喜挑战顾长风成功!', '30', '12.34万', '20']],
  [
    'sports, above the daily limit',
    [WARSPORTS_ID, false, 0, 5000, 20, 11],
    ['很遗憾挑战顾长风失败!', '获得积分：', '获得经验：', '0', limit],
  ],
  [
    'arena, best division so far',
    [MAN_ARENA, true, 90, 8, 8, 500, 20, 60, 3, 2, 2],
    ['超过历史最佳（达人段第8名），提升至高手段第90名', '获得绑元：', '60'],
  ],
  ['arena, higher rank', [MAN_ARENA, true, 7, 5, 8, 500, 20, 60, 2, 2, 2], ['挑战胜利，排名提升至达人段第7名']],
  [
    'arena, opponent of lower rank',
    [MAN_ARENA, true, 5, 5, 5, 500, 20, 60, 2, 2, 2],
    ['挑战胜利，对手排名低于您，排名不变'],
  ],
  ['arena, lost', [MAN_ARENA, false, 5, 5, 5, 500, 20, 60, 2, 2, 2], ['很遗憾挑战失败，排名依旧是达人段第5名']],
  ['pairs', [WAR2v2_ID, true, 100, 4000], ['恭喜本战队此次勇猛夺冠！', '100', '4000', '13秒倒计数后自动关闭']],
])('shows the result of a fight: %s', (_, result, texts) => {
  end(...result)
  expect(client.sees(...texts)).toEqual(texts)
})

it('the exit button of a result leaves the battle of pairs, but not the next one', () => {
  const start = () =>
    client.receive(CopyEnterAnswer, { copyId: WAR2v2_ID, entries: 0, missionId: 1, needCountDown: false })
  const leave = () => client.receive(CopyExitAnswer, { copyId: WAR2v2_ID })
  start()
  end(WAR2v2_ID, true, 100)
  client.tapText('退 出')
  expect([client.sent(CopyExitRequest).length, client.sees('获得积分：')]).toEqual([1, []])
  leave()
  start()
  end(WAR2v2_ID, true, 100)
  leave()
  start()
  client.tapText('退 出')
  expect([client.sent(CopyExitRequest).length, client.sees('获得积分：')]).toEqual([1, []])
})

it('a new result restarts the countdown; after the arena, its window opens again, but not after a lost connection', () => {
  const asked = dataOf(app.eventBus, gameData.eventTypes.man_arena_show_panel)
  end(WARSPORTS_ID, true)
  client.seconds(6)
  end(MAN_ARENA, false, 5, 5, 5, 500, 20, 60, 2, 2, 2)
  client.seconds(6.5)
  expect(client.sees('确认(4)')).toHaveLength(1)
  client.seconds(5)
  expect([client.sees('获得侠义：'), asked.length]).toEqual([[], 1])
  end(MAN_ARENA, false, 5, 5, 5, 500, 20, 60, 2, 2, 2)
  app.eventBus.announce(gameData.eventTypes.global_socketClosed)
  app.resetGameState()
  expect(asked).toHaveLength(1)
})
