import { beforeEach, expect, it } from 'vitest'
import { places } from '../../../../content/tables/places'
import { TestClient } from '../../../../test/client'
import { app, gameData } from '../../../core/app'
import { SECONDS } from '../../../core/utils/times'
import { MODULETYPE } from '../../../data/types/ModuleType'
import { PANELTABTYPE } from '../../../data/types/PanelTabType'
import {
  ArenaAnswer,
  ArenaBuyRequest,
  ArenaClearWaitRequest,
  ArenaEnterRequest,
  ArenaJoinRequest,
  ArenaMatchAnswer,
  ArenaRequest,
} from '../../../net/arena/arenaMessages'

const OWN = 7
/** The first listed rank. */
const FIRST = 3

let client: TestClient
beforeEach(async () => {
  client = await TestClient.onMap(places.town, { roleId: OWN, roleName: '林小雨', level: 300 })
  Object.assign(gameData.selfPlayerInfo.moneyInfo, { yb: 100_000, bindYb: 0 })
})

type Answer = Parameters<typeof ArenaAnswer.write>[1]
const tell = (answer: Partial<Answer> = {}) => {
  const players = Array.from({ length: 12 }, (_, i) => {
    const place = FIRST + i
    return { id: place, index: place, lv: 30, touxianLv: 0, power: 1000, name: `侠客${place}` }
  }).reverse()
  const standing = { restJoinNum: 3, addYBNum: 0, myDuanWei: 2, myRank: OWN, coolTime: 0 }
  client.receive(ArenaAnswer, { players, ...standing, ...answer })
  client.tick(5)
}
const open = (answer?: Partial<Answer>) => {
  client.open(MODULETYPE.battle, PANELTABTYPE.manArean)
  tell(answer)
}
/** Taps the button next to a player. */
const challenge = (name: string) => {
  const row = client.findText(name)?.getParent()
  const button = row?.children.find((node) => node.name === 'btnDo')
  if (!button) throw new Error(`${name} is not there`)
  client.tap(button)
}
/** Returns the question whether to pay for the rest of the waiting time. */
const askToPay = (minutes: number) =>
  `是否消耗${minutes * (gameData.manArenaInfo.costClearCD?.value ?? 0)}元宝（优先绑元）清除当前CD时间？`
const isOpen = () => client.sees('竞技场').length > 0

it('a challenge closes the window, and the fight begins after three seconds', () => {
  open()
  challenge('侠客3')
  expect([client.sent(ArenaJoinRequest), isOpen()]).toEqual([[{ promotion: 0, rank: 3, unused: 0 }], false])
  client.receive(ArenaMatchAnswer, { name: '柳三更', career: 2, division: 3 })
  client.tick()
  expect(client.sees('林小雨', '柳三更', '高手段').length).toBe(3)
  client.seconds(2.9)
  expect(client.sent(ArenaEnterRequest).length).toBe(0)
  client.seconds(1.2)
  expect([client.sent(ArenaEnterRequest).length, client.sees('柳三更')]).toEqual([1, []])
})

it('a lost connection cancels the match', () => {
  client.receive(ArenaMatchAnswer, { name: '柳三更', career: 2, division: 3 })
  app.eventBus.announce(gameData.eventTypes.global_socketClosed)
  client.connect()
  app.resetGameState()
  expect([client.sees('柳三更'), client.sent(ArenaEnterRequest)]).toEqual([[], []])
})

it('reports why a challenge is impossible, and offers to skip the waiting time', () => {
  const refusals: [answer: Partial<Answer>, opponent: string, refusal: string][] = [
    [{ restJoinNum: 0 }, '侠客3', '当前挑战次数已经用完！'],
    [{}, '侠客7', '不能挑战自己！'],
    [{ myRank: -1 }, '侠客5', '需要达到本段位前16名才能挑战！请再接再厉！'],
    [{ myRank: 17 }, '侠客5', '需要达到本段位前16名才能挑战！请再接再厉！'],
    [{ coolTime: SECONDS.minute + 1 }, '侠客5', askToPay(2)],
  ]
  open()
  for (const [answer, opponent, refusal] of refusals) {
    tell(answer)
    expect(client.textsAfter(() => challenge(opponent), refusal)).toEqual([refusal])
  }
  const { moneyInfo } = gameData.selfPlayerInfo
  moneyInfo.yb = 0
  expect(client.textsAfter(() => client.tapText('确 认'), '元宝不足')).toHaveLength(1)
  moneyInfo.yb = 100_000
  challenge('侠客5')
  client.tapText('确 认')
  expect(client.sent(ArenaClearWaitRequest).length).toBe(1)
  // Everybody can challenge lower ranks, and the waiting time ends by itself.
  tell({ myRank: -1, coolTime: 2 })
  client.seconds(2.1)
  expect(client.sees('可挑战', '未上榜', '初心段').length).toBe(3)
  challenge('侠客6')
  expect(client.sent(ArenaJoinRequest).map(({ rank }) => rank)).toEqual([6])
})

it.each([1, 2, 3, 4, 5])('the sixth of division %i can rise into the first five', (myDuanWei) => {
  open({ myDuanWei, myRank: 6 })
  challenge('侠客5')
  expect(client.sent(ArenaJoinRequest).map(({ rank }) => rank)).toEqual([5])
})

it('lets the best of a division fight for the next one', () => {
  const ask = (answer: Partial<Answer>, ...answers: string[]) => {
    tell(answer)
    return client.textsAfter(() => client.tapText('晋级挑战'), ...answers)
  }
  open()
  expect(ask({ myRank: 9 }, '进入本段前8名才能参加晋级赛!').length).toBe(1)
  expect(ask({ restJoinNum: 0 }, '当前挑战次数已经用完！').length).toBe(1)
  expect(ask({ coolTime: SECONDS.minute }, askToPay(1)).length).toBe(1)
  client.tapText('取 消')
  expect(client.sent(ArenaJoinRequest)).toEqual([])
  ask({})
  client.tapText('晋级挑战')
  expect([client.sent(ArenaJoinRequest), isOpen()]).toEqual([[{ promotion: 1, rank: 0, unused: 0 }], true])
  tell({ myDuanWei: 5 })
  expect(client.sees('晋级挑战', '已达最高段位，无需参加晋级赛！')).toEqual(['已达最高段位，无需参加晋级赛！'])
})

it('sells challenges when none is left, up to the daily limit', () => {
  const most = gameData.manArenaInfo.costMaxYBBuy?.value ?? 0
  open()
  expect(client.textsAfter(() => client.tapNamed('btnAdd'), '请先用掉每天的免费次数！').length).toBe(1)
  tell({ restJoinNum: 0, addYBNum: most - 2 })
  client.tapNamed('btnAdd')
  client.tick(5)
  client.tapNamed('addBtn', 'addBtn')
  expect(client.textOf('txt_yb')).toBe('40元宝')
  client.tapNamed('btnDo')
  expect(client.sent(ArenaBuyRequest)).toEqual([{ count: 2 }])
  // Nothing more is sold before the answer.
  expect(client.textsAfter(() => client.tapNamed('btnAdd'), '购 买')).toEqual([])

  const { moneyInfo } = gameData.selfPlayerInfo
  moneyInfo.yb = 0
  tell({ restJoinNum: 0, addYBNum: most - 1 })
  client.tapNamed('btnAdd')
  client.tick(5)
  expect(client.textsAfter(() => client.tapNamed('btnDo'), '元宝不足').length).toBe(1)
  client.tapNamed('btnCancel')
  tell({ restJoinNum: 0, addYBNum: most })
  client.tapNamed('btnAdd')
  client.tick(5)
  expect(client.textsAfter(() => client.tapNamed('btnDo'), '已达今日元宝购买上限！').length).toBe(1)
  expect([client.sent(ArenaBuyRequest).length, client.sent(ArenaRequest).length]).toEqual([1, 1])
})
