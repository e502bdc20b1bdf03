import { beforeEach, expect, it } from 'vitest'
import { places } from '../../../../content/tables/places'
import { TestClient } from '../../../../test/client'
import { FakeEffect } from '../../../../test/FakeEffect'
import { app, gameData } from '../../../core/app'
import { COPYTYPE } from '../../../data/types/CopyType'
import { FIGURETYPE } from '../../../data/types/FigureType'
import { PANELTABTYPE } from '../../../data/types/PanelTabType'
import { CopyEnterAnswer, CopyEnterRequest, CopyResultAnswer } from '../../../net/copy/copyMessages'
import { CopyModulePanel } from '../CopyModulePanel'

const { COPY_LONG_WEN, COPY_EXP, COPY_BAPT, COPY_HORSE, COPY_WYMS, COPY_SHILIAN } = COPYTYPE
const THIRD_LAYER = 72_003

let client: TestClient
let stars: FakeEffect[]
beforeEach(async () => {
  client = await TestClient.onMap(places.town, { level: 300 })
  stars = []
  app.effectFactory.registerMaker((id) => {
    const effect = new FakeEffect(id)
    if (id === FIGURETYPE.COPY_SUCCESS_STAR1) stars.push(effect)
    return effect
  })
})

function win(copyId: number, [value1 = 0, value2 = 0, value3 = 0, value4 = 0]: number[] = [], reward = 0) {
  const items = reward ? [{ templateId: reward, count: 1, isBound: false, rollProperties: [] }] : []
  const victory = { value1, value2, value3, value4, items }
  client.receive(CopyResultAnswer, { copyId, missionId: THIRD_LAYER, victory })
}
const fail = (copyId: number) => client.receive(CopyResultAnswer, { copyId, missionId: 0, victory: undefined })
/** Brings the player back to the map outside. */
const arrive = () => app.eventBus.announce(gameData.eventTypes.enterMapComplate)
const shining = () => stars.filter((star) => !star.dispose.mock.calls.length).length
/** The open tab of the dungeon window, if any. */
function tab() {
  const group = client.nodes.find((node) => node instanceof CopyModulePanel)?.getCurrentTabPanel()
  return (group as { getCurrentTabPanel?(): { tabId: number } } | undefined)?.getCurrentTabPanel?.().tabId
}

it.each([
  ['the tower', COPY_LONG_WEN, [0, 250, 12], ['250', '12'], 0],
  ['refining', COPY_BAPT, [95, 4000], ['95', '4000'], 3],
  ['the mount dungeon', COPY_HORSE, [40, 7], ['40', '7'], 3],
  ['martial arts', COPY_WYMS, [0, 5, 0, 65], ['01分05秒', '第3层'], 3],
  ['martial arts with empty values', COPY_WYMS, [], ['00分00秒'], 0],
  ['the trial', COPY_SHILIAN, [0, 900, 2, 600], ['10分00秒', '900'], 2],
])('shows the results of a victory in %s', (_, copyId, values, texts, won) => {
  win(copyId, values)
  expect(client.sees(...texts)).toEqual(texts)
  arrive()
  client.tick(70)
  expect(shining()).toBe(won)
})

it.each([
  ['a reward', 181_201, 1],
  ['no reward', undefined, 0],
])('shows the right number of headings for %s', (_, reward, headings) => {
  win(COPY_HORSE, [], reward)
  expect(client.sees('道具奖励：')).toHaveLength(headings)
})

it('drops the stars again on another map', () => {
  win(COPY_HORSE)
  arrive()
  client.tick(50)
  arrive()
  expect(shining()).toBe(0)
  client.tick(70)
  expect([stars.length, shining()]).toEqual([5, 3])
})

it('drops the stars equally fast on slow pages', () => {
  win(COPY_HORSE)
  arrive()
  client.tickSlowly(35)
  expect(shining()).toBe(3)
})

it("opens the dungeon's tab again after ten seconds if an entry is left", () => {
  win(COPY_SHILIAN)
  client.seconds(9.9)
  expect(tab()).toBeUndefined()
  client.seconds(1.2)
  expect([client.sees('确认(1)', '确认(0)'), tab()]).toEqual([[], PANELTABTYPE.copyShiLian])
  app.layerManager.closeAllPanels()

  gameData.vipInfo.addCopyEnterCount(COPY_SHILIAN, 99)
  win(COPY_SHILIAN)
  client.tapNamed('btn0')
  expect(tab()).toBeUndefined()
})

it.each([COPY_EXP, COPY_SHILIAN])('the result of dungeon %i opens no window over the next fight', (copyId) => {
  win(copyId)
  client.receive(CopyEnterAnswer, { copyId: COPY_SHILIAN, entries: 1, missionId: COPY_SHILIAN, needCountDown: false })
  client.seconds(12)
  expect([client.sees('获得经验：'), tab()]).toEqual([[], undefined])
})

it.each([
  ['a map is loading', () => app.statusOverlays.showLoadingPanel(), () => app.statusOverlays.hideLoadingPanel()],
  ['a dialog is open', () => app.layerManager.setNPCPanelShow(true), () => app.layerManager.setNPCPanelShow(false)],
])('does not close while %s', (_, cover, uncover) => {
  win(COPY_HORSE)
  cover()
  client.seconds(15)
  uncover()
  client.seconds(9)
  expect(client.sees('确认(1)')).toHaveLength(1)
  client.seconds(1)
  expect(client.sees('确认(1)')).toHaveLength(0)
})

it.each([
  ['the connection is lost', () => app.eventBus.announce(gameData.eventTypes.global_socketClosed)],
  ['the player logs out', () => app.resetGameState()],
])('opens nothing over the login when %s', (_, leave) => {
  win(COPY_EXP)
  leave()
  client.seconds(12)
  expect([client.sees('获得经验：'), tab()]).toEqual([[], undefined])
})

it.each([
  ['more than last time', 10_000, 12_900, ['1.29万', '14:59', '比上次挑战时获得经验提升29%!']],
  ['the first result', 0, 12_345, ['1.23万', '比上次挑战时获得经验提升100%!']],
])('experience: marks %s as a record', (_, last, exp, texts) => {
  win(COPY_EXP, [312, last, exp, 899])
  expect(client.sees(...texts)).toEqual(texts)
  expect(client.named('recordPos').visible).toBe(true)
  client.tapNamed('btn1')
  client.tick()
  expect(tab()).toBe(PANELTABTYPE.copyExp)
})
it('experience: does not mark less than last time as a record', () => {
  win(COPY_EXP, [312, 12_000, 10_000, 899])
  expect(client.sees('1万')).toHaveLength(1)
  expect(client.nodes.filter(({ name }) => ['jiantou', 'txtGet', 'recordPos'].includes(name))).toEqual([])
})

it('enters a lost dungeon again, or opens its tab if there is something to choose', () => {
  fail(COPY_BAPT)
  client.tapText('再来一次')
  expect([client.sent(CopyEnterRequest), tab()]).toEqual([[{ copyId: COPY_BAPT, mission: 1 }], undefined])
  client.seconds(1)
  fail(COPY_LONG_WEN)
  client.tapText('再来一次')
  client.tick()
  expect([client.sent(CopyEnterRequest).length, tab()]).toEqual([1, PANELTABTYPE.copyLongWen])
})
it('opens nothing by itself after a lost dungeon', () => {
  fail(COPY_LONG_WEN)
  client.seconds(12)
  expect([client.sees('再来一次'), tab()]).toEqual([[], undefined])
})
