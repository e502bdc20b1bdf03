import { beforeEach, describe, expect, it, vi } from 'vitest'
import { TestClient } from '../../../test/client'
import { app, gameData } from '../../core/app'
import { JuexueAnswer, JysgAnswer } from '../../net/juexue/juexueMessages'
import { fill } from '../tables/templateFile'
import { EVENTTYPE } from '../types/EventType'
import { POPUPTYPE } from '../types/PopUpType'

const PAGE = 500
let client: TestClient
beforeEach(async () => {
  client = await TestClient.inGame()
})

describe('manuals', () => {
  let pages: number
  beforeEach(() => {
    pages = 0
    vi.spyOn(gameData.bagInfo, 'getItemCountByTempId').mockImplementation((id) => (id === PAGE ? pages : 0))
    Object.assign(gameData.selfPlayerInfo, { level: 50, yueliNum: 30 })
    const stage = { openLv: 50, cost: [PAGE, 30] }
    fill(gameData.templates.xiulianTemplateList, [
      ...[1, 2, 3, 4, 5].flatMap((id) => [1, 18, 19, 20].map((number) => ({ ...stage, id, stage: number }))),
      { id: 6, stage: 1, openLv: 51, cost: [PAGE, 0] },
    ])
    const _zsNeedItem = { 1: { propId: PAGE, needCount: 1 }, 2: { propId: PAGE, needCount: 3 } }
    fill(
      gameData.templates.juexueTemplateList,
      [1, 2, 5].map((_groupId) => ({ _groupId, moveId: 4, _maxLv: 2, _zsNeedItem })),
    )
  })
  const move = (zhaoshi: number, level: number) => ({ zhaoshi, level, count: 100 })
  const receive = (juexueId: number, juexueStage: number, ...zhaoshi: ReturnType<typeof move>[]) =>
    client.receive(JuexueAnswer, { manuals: [{ juexueId, juexueExp: 0, juexueStage, zhaoshi }] })

  it('keep the moves that are not in a message', () => {
    const listener = vi.fn()
    gameData.juexueInfo.addEventListener(EVENTTYPE.playerInfo_updateJuexue, ({ data }) => listener(data), listener)
    receive(1, 3, move(4, 1), move(7, 1))
    receive(1, 4, move(4, 2))
    client.receive(JuexueAnswer, { manuals: [] })
    const manual = gameData.juexueInfo.myJuexueList.get(1)
    expect(manual?.juexueStage).toBe(4)
    expect([...(manual?.zhaoshiList.values() ?? [])]).toMatchObject([{ level: 2 }, { zhaoshi: 7, level: 1 }])
    expect(listener.mock.calls).toEqual([[1], [1], [-1]])
  })

  it.each([
    ['a stage requires experience', 1, 17, 0, true],
    ['a breakthrough requires pages', 1, 19, 29, false],
    ['a breakthrough with enough pages', 1, 19, 30, true],
    ['the highest stage is reached', 1, 20, 99, false],
    ['a manual without a dot', 3, 17, 99, false],
    ['the level is too low', 6, 0, 99, false],
  ])('can be cultivated: %s', (_, id, stage, owned, isShown) => {
    expect(gameData.juexueInfo.checkSingleXiulianRedDot(id)).toBe(false)
    pages = owned
    receive(id, stage)
    expect(gameData.juexueInfo.checkSingleXiulianRedDot(id)).toBe(isShown)
  })

  it.each([
    [1, 0, 1, true, true],
    [1, 1, 2, false, false],
    [1, 1, 3, true, true],
    [1, 2, 99, false, false],
    [2, 0, 1, true, false],
    [5, 0, 99, false, false],
  ])('of manual %i, a move at level %i can be raised with %i pages: %s', (id, level, owned, move4, any) => {
    pages = owned
    receive(id, 1, ...(level ? [move(4, level)] : []))
    expect(gameData.juexueInfo.checkSingleZhaoshiRedDot(id, 4)).toBe(move4)
    expect(gameData.juexueInfo.checkZhaoshiRedDot(id)).toBe(any)
  })
})

it('the quest for a skill marks its entries, lists each boss once, and is reset for another role', () => {
  app.createMainPopTester()
  const count = (kind: number) => app.mainPopTester?.getPopCount([kind])
  fill(gameData.templates.achieveTemplateList, [
    ...[21, 22].map((id) => ({ id, type: [[8, 2]] })),
    ...[31, 32, 33, 34].map((id) => ({ id, type: [[8, 3]] })),
    { id: 41, type: [[8, 4]] },
  ])
  const flags = () => [...gameData.templates.achieveTemplateList.byId.values()].map(({ flag }) => flag)
  const counted = vi.fn()
  app.eventBus.addEventListener(EVENTTYPE.pop_update, ({ data }) => counted(data, count(data)), counted)

  const quest = { stage: 3, doneIds: [32, 41], claimableIds: [33, 999], killedBossIds: [5, 6] }
  client.receive(JysgAnswer, quest)
  client.receive(JysgAnswer, quest)
  expect(flags()).toEqual([0, 0, 1, 0, 2, 1, 1])
  expect(counted).toHaveBeenLastCalledWith(POPUPTYPE.QYSG_CANREWARD, 2)
  const { jysgInfo } = gameData
  expect([jysgInfo._bossIdList, jysgInfo.isExitInBossList(6), jysgInfo.isExitInBossList(7)]).toEqual([[5, 6], 1, 0])

  gameData.resetData()
  expect([flags(), jysgInfo._bossIdList, jysgInfo._curSkillId]).toEqual([[1, 1, 1, 1, 1, 1, 1], [], 0])
})
