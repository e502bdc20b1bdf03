import { beforeEach, describe, expect, test } from 'vitest'
import { places } from '../../../../content/tables/places'
import { TestClient } from '../../../../test/client'
import { enterRole } from '../../../../test/mapObjects'
import { app, gameData } from '../../../core/app'
import { MS } from '../../../core/utils/times'
import { COMMONSTATICTYPE } from '../../../data/types/CommonStaticType'
import { COPYTYPE } from '../../../data/types/CopyType'
import { ArenaResultRequest } from '../../../net/arena/arenaMessages'
import { ContestPointAnswer, ContestSidesAnswer, ContestTimerAnswer } from '../../../net/club/clubActivityMessages'
import { CopyEnterAnswer, CopyExitAnswer, CopyTimeAnswer } from '../../../net/copy/copyMessages'
import { WarStatesAnswer } from '../../../net/scene/roleMessages'
import {
  PairHoldingAnswer,
  PairTimeAnswer,
  PavilionAwardRequest,
  PavilionAwardsAnswer,
  PavilionLayerRequest,
  PavilionMasterAnswer,
  PavilionSelfAnswer,
  PavilionVisitAnswer,
  SportsChallengeRequest,
  SportsKillsAnswer,
  SportsMatchRequest,
  SportsScoresAnswer,
} from '../../../net/war/warMessages'
import { platform } from '../../../platform/Platform'
import { NxLabel } from '../../../ui/display/NxLabel'
import { ImageNumberLabel } from '../../../ui/number/ImageNumberLabel'
import { CopyCountDownView } from '../CopyCountDownView'
import { CopyFightBar } from '../CopyFightBar'

const { WARSPORTS_ID, WAR2v2_ID, WARJIANGE_ID, CLUB_ZHENGBA, MAN_ARENA } = COPYTYPE

let client: TestClient
beforeEach(async () => {
  client = await TestClient.onMap(places.town, { level: 200 })
})

async function enter(copyId: number, mapId: number) {
  client.receive(CopyEnterAnswer, { copyId, entries: 1, missionId: 0, needCountDown: false })
  await client.enterMap(mapId)
}
const shows = (...texts: string[]) => texts.map((text) => client.texts.includes(text))

describe('the sword pavilion', () => {
  beforeEach(() => enter(WARJIANGE_ID, places.pavilion))

  test('shows the overlord of a layer, but none at the entrance', () => {
    client.receive(PavilionMasterAnswer, { name: '叶惊鸿', swords: 7 })
    expect(shows('剑阁大门', '暂无霸主', 'X7')).toEqual([true, true, false])
    client.receive(PavilionVisitAnswer, { layer: 5, exp: 123_456_789 })
    expect(shows('第五层', '叶惊鸿', 'X7', '已至顶层', '1亿')).toEqual([true, true, true, true, true])
    client.receive(PavilionVisitAnswer, { layer: 1, exp: 10_000 })
    expect(shows('250', '10000', '已至顶层')).toEqual([true, true, false])
  })

  test('offers one box after the other, and shows the content of a box that is not earned yet', () => {
    const awards = gameData.templates.activityRankAwardTemplateList.getEntriesByType(WARJIANGE_ID * 100 + 1) ?? []
    const [first = 0, second = 0] = awards.map(({ condition }) => condition).sort((a, b) => a - b)
    const tapBox = () => client.tapAt({ x: 114, y: gameData.screenHeight - 455 + 80 })
    const contents = () => client.texts.filter((text) => / x \d+$/.test(text)).length
    tapBox()
    expect([contents() > 0, client.sent(PavilionAwardRequest)]).toEqual([true, []])
    app.tipManager.hide()
    client.receive(PavilionSelfAnswer, { bravery: first, swords: 0 })
    tapBox()
    expect(client.sent(PavilionAwardRequest)).toEqual([{ bravery: first }])
    client.receive(PavilionAwardsAnswer, { claimed: [first] })
    tapBox()
    expect([first < second, client.sent(PavilionAwardRequest).length]).toEqual([true, 1])
  })

  test('warns players who change layers that they lose their swords', () => {
    client.receive(PavilionVisitAnswer, { layer: 1, exp: 0 })
    client.receive(PavilionSelfAnswer, { bravery: 300, swords: 0 })
    app.panelManager.showPanel('WarJianGeSelectPanel')
    client.tapText('第一层', '第四层', '第二层')
    expect(client.sent(PavilionLayerRequest)).toEqual([{ layer: 2 }])
    client.receive(PavilionSelfAnswer, { bravery: 300, swords: 1 })
    client.tapText('第二层')
    expect(client.sent(PavilionLayerRequest).length).toBe(1)
    client.tapText('确 认')
    expect(client.sent(PavilionLayerRequest).length).toBe(2)
  })
})

describe('the guild contest', () => {
  beforeEach(() => enter(CLUB_ZHENGBA, places.contestField))

  test('caps numbers that would need too much room', () => {
    Object.assign(gameData.selfPlayerInfo, { clubId: 5 })
    const side = { clubId: 5, userNum: 150, judianNum: 12, score: 10_001 }
    client.receive(ContestSidesAnswer, { sides: [side, { clubId: 6, userNum: 1, judianNum: 2, score: 5230 }] })
    expect(shows('10000/10000', '人数：99', '战旗：9', '5230/10000')).toEqual([true, true, true, true])
  })

  test('counts down to the beginning, then to the end', () => {
    const now = gameData.serverTime.getServerTimeSec()
    const captions = ['战斗开始倒计时:', '本轮结束倒计时:']
    client.receive(ContestTimerAnswer, { begin: now + 2, finish: now + 5 })
    expect(shows(...captions)).toEqual([true, false])
    client.seconds(2.1)
    expect(shows(...captions)).toEqual([false, true])
    client.seconds(3.1)
    expect(shows(...captions)).toEqual([false, false])
  })

  const enterArea = (type: number) => app.eventBus.announce(gameData.eventTypes.changeAreaType, type)
  const take = (value: number) => client.receive(ContestPointAnswer, { pointId: 1, value })

  test('shows who takes the flag while the own role is there', () => {
    const bar = () => client.nodes.some((node) => node instanceof CopyFightBar)
    // The own role has arrived at the flag in the middle.
    expect(bar()).toBe(false)
    take(100)
    expect(bar()).toBe(true)
    enterArea(9)
    take(100)
    expect(bar()).toBe(false)
    enterArea(3)
    expect(bar()).toBe(false)
    take(200)
    expect(bar()).toBe(true)
  })

  test('shows a new flag in the middle while both sides are equal', () => {
    const markX = () => client.nodes.find((node) => node instanceof CopyFightBar)?.children.find(({ z }) => z === 2)?.x
    take(1000)
    const taken = markX()
    enterArea(3)
    take(0)
    expect([taken, markX()]).toEqual([547, 293])
  })
})

describe('the camp of the sports battle', () => {
  beforeEach(() => enter(WARSPORTS_ID, places.sportsCamp))

  test('lets the player challenge others, but not himself', () => {
    const fighter = (roleId: number, name: string) => ({ killStreak: 2, name, score: 10, roleId })
    client.receive(SportsKillsAnswer, { rows: [fighter(1, '侠客'), fighter(7, '小乙')], challenges: 12 })
    expect(shows('小乙', '0')).toEqual([true, true])
    const buttons = client.nodes.filter((node) => node instanceof NxLabel && node.getString() === '战')
    for (const button of buttons) client.tap(button)
    expect([buttons.length, client.sent(SportsChallengeRequest)]).toEqual([2, [{ roleId: 7 }]])
    expect(shows('不能挑战自己！')).toEqual([true])
  })

  test('cancels a search', () => {
    client.tapText('匹配对手', '取消匹配')
    expect([client.sent(SportsMatchRequest), ...shows('取消匹配')]).toEqual([[{ type: 1 }, { type: 2 }], false])
  })

  test.each([
    [99, '4+'],
    [2, '2'],
  ])('shows place %i as %s', (selfRank, text) => {
    client.receive(SportsScoresAnswer, { rows: [], selfRank, selfScore: 30 })
    expect(shows('30')).toEqual([false])
    client.tapText('积分榜')
    expect(shows('30', text)).toEqual([true, true])
  })
})

test('the battle of pairs keeps counting while its map is loading', async () => {
  client.receive(CopyEnterAnswer, { copyId: WAR2v2_ID, entries: 1, missionId: 0, needCountDown: false })
  client.receive(PairTimeAnswer, { left: 59 })
  const start = platform.clock.elapsed()
  client.seconds(20)
  await client.enterMap(places.duel)
  const left = Math.ceil(59 - (platform.clock.elapsed() - start) / MS.second)
  expect(shows(`00:${left}`)).toEqual([true])
})

test('the battle of pairs begins with a countdown, but not again for players who return', async () => {
  const isCounting = () => client.nodes.some((node) => node instanceof CopyCountDownView)
  client.receive(CopyEnterAnswer, { copyId: WAR2v2_ID, entries: 1, missionId: 0, needCountDown: true })
  await client.enterMap(places.duel)
  expect(isCounting()).toBe(true)
  client.seconds(4.1)
  expect(isCounting()).toBe(false)
  await enter(WAR2v2_ID, places.duel)
  expect(isCounting()).toBe(false)
})

test('the glass of the camp that holds the place fills every second', async () => {
  await enter(WAR2v2_ID, places.duel)
  const holder = { roleId: 7, name: '小乙', x: 900, y: 900 }
  const scores = new Map([[3, 98]])
  client.receive(PairHoldingAnswer, { holding: { side: 3, holder }, scores })
  client.seconds(1.1)
  expect(shows('小乙', '99')).toEqual([true, true])
  client.seconds(3)
  expect(shows('100')).toEqual([true])
  client.receive(PairHoldingAnswer, { holding: { side: 0 }, scores })
  client.seconds(2)
  expect(shows('在场景中间', '98')).toEqual([true, true])
})

describe('a fight of one against one', () => {
  /** Puts the own role and an opponent into these camps. */
  function meet(own: number, other: number, fightValue = 0) {
    client.receive(WarStatesAnswer, { objId: 1, objType: COMMONSTATICTYPE.soType_role, warStates: [own] })
    enterRole(client, { warStates: [other] }, { fightValue })
  }
  const namePlaces = () => [client.findText('侠客')?.x, client.findText('小乙')?.x]

  test.each([
    [1, 2, [100, 616]],
    [2, 1, [616, 100]],
  ])('places the fighters when camp %i meets camp %i', async (own, other, expected) => {
    await enter(WARSPORTS_ID, places.sportsField)
    meet(own, other)
    expect(namePlaces()).toEqual(expected)
    client.seconds(4.1)
    expect(app.sceneModule?.sceneInfo.roleList.selfRole?.actionState.isAutoFighting()).toBe(true)
  })

  test('begins without closing a question that the player has not answered yet', async () => {
    await enter(WARSPORTS_ID, places.sportsField)
    meet(1, 2)
    gameData.ask('重新连接？', () => {})
    client.seconds(10)
    const isFighting = app.sceneModule?.sceneInfo.roleList.selfRole?.actionState.isAutoFighting()
    expect([isFighting, ...shows('重新连接？')]).toEqual([true, true])
  })

  test.each([
    ['the whole time', 110, 100],
    ['the remaining time after a return', 42, 42],
  ])('shows %s', async (_, left, shown) => {
    client.receive(CopyEnterAnswer, { copyId: WARSPORTS_ID, entries: 1, missionId: 0, needCountDown: false })
    client.receive(CopyTimeAnswer, { left, total: 110 })
    await client.enterMap(places.sportsField)
    const clock = client.nodes.find((node) => node instanceof ImageNumberLabel && node.y === 34)
    expect(clock instanceof ImageNumberLabel && Math.abs(Number(clock.getString()) - shown)).toBeLessThan(3)
  })

  describe('in the arena', () => {
    const results = () => client.sent(ArenaResultRequest).length
    const isDead = (id: number) => app.sceneModule?.sceneInfo.roleList.getRole(id)?.actionState.isDead()
    beforeEach(() => enter(MAN_ARENA, places.duel))

    test.each([
      [11, false, true],
      [10, true, false],
    ])('%i against 10: the weaker fighter dies, or the own role if both are equal', (fightValue, own, other) => {
      Object.assign(gameData.selfPlayerInfo, { fightValue })
      meet(2, 1, 10)
      expect(namePlaces()).toEqual([100, 616])
      client.seconds(4.1)
      client.tapText('跳过动画')
      expect([isDead(1), isDead(2), results()]).toEqual([own, other, 0])
      client.seconds(1)
      expect([results(), ...shows('跳过动画')]).toEqual([1, false])
      client.receive(CopyExitAnswer, { copyId: MAN_ARENA })
      expect(results()).toBe(1)
    })
    test('ends by itself', () => {
      meet(1, 2, 10)
      client.seconds(30)
      expect(results()).toBe(1)
    })
    test('ends after a while if no opponent comes', () => {
      client.seconds(103)
      expect(results()).toBe(0)
      client.seconds(2)
      expect(results()).toBe(1)
    })
    test('requests no result after the connection is lost', () => {
      app.eventBus.announce(gameData.eventTypes.global_socketClosed)
      app.resetGameState()
      expect(results()).toBe(0)
    })
  })
})
