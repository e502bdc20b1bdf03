import { beforeEach, describe, expect, test, vi } from 'vitest'
import { places } from '../../../../content/tables/places'
import { TestClient } from '../../../../test/client'
import { dataOf } from '../../../../test/events'
import { app, gameData } from '../../../core/app'
import { SECONDS } from '../../../core/utils/times'
import { ICONTYPE } from '../../../data/types/IconType'
import { MODULETYPE } from '../../../data/types/ModuleType'
import { PANELTABTYPE } from '../../../data/types/PanelTabType'
import { POPUPTYPE } from '../../../data/types/PopUpType'
import { VipInfoAnswer } from '../../../net/vip/vipMessages'
import type { SelfSceneRoleInfo } from '../../../scene/infos/SelfSceneRoleInfo'
import { NxLabel } from '../../../ui/display/NxLabel'
import { ImageNumberLabel } from '../../../ui/number/ImageNumberLabel'
import { BaseIconView } from '../BaseIconView'

const { afkBtn, buffBtn, menuBottomBtn, menuUpBtn, smallMapBtn, socialBtn, stateBtn, vipBtn, ybInvestBtn } = ICONTYPE
const { shejiao, worldMap } = MODULETYPE
const { friend, mail, mapArea } = PANELTABTYPE
const { EVERYDAY_CHARGE, SHEJIAO_FRIEND, SHEJIAO_MAIL, SHEJIAO_SILIAO, SWORD_DEVOLOP, WEAPON_STONE } = POPUPTYPE

let client: TestClient
/** Opened windows with their tabs. */
let opened: unknown[]
let said: unknown[]

async function play(mapId: number, player: Parameters<typeof TestClient.onMap>[1] = {}) {
  client?.dispose()
  client = await TestClient.onMap(mapId, player)
  // Wait until all icons have slid in.
  client.tick(20)
  opened = []
  said = []
  vi.spyOn(app.moduleManager, 'openModule').mockImplementation((...options) => void opened.push(options))
  vi.spyOn(app.tipManager.floatMessages, 'show').mockImplementation((text) => void said.push(text))
}
beforeEach(() => play(places.town, { level: 80 }))

function icon(type: number) {
  const view = app.sceneModule?.panelController?.mainMenu2.localIconController.getIconViewByType(type)
  if (!(view instanceof BaseIconView)) throw new Error(`There is no icon ${type}`)
  return view
}
const tap = (type: number) => client.tapAt(icon(type))
const nodesAt = (type: number, dx: number, dy: number) =>
  client.nodes.filter(({ x, y }) => x === icon(type).x + dx && y === icon(type).y + dy)
const isLit = (type: number) => nodesAt(type, 25, 25).length > 0

describe('the small map', () => {
  const numbers = () => client.nodes.flatMap((node) => (node instanceof ImageNumberLabel ? [node.getString()] : []))
  const ownRole = () => client.sceneModule.sceneInfo.roleList.selfRole as SelfSceneRoleInfo

  test("shows the player's position and the server's time", async () => {
    expect(client.texts).toContain('望江镇')
    ownRole().setScenePos({ x: 1200.4, y: 900.6 })
    client.tick(20)
    expect(client.texts).toContain('1200,901')
    // 09:04:59 on the server
    gameData.serverTime.setServerTime(20_000 * SECONDS.day + 3_899)
    client.tick()
    expect(numbers()).toContain('09:04')
    client.seconds(1)
    expect(numbers()).toContain('09:05')
    await client.enterMap(places.bamboo)
    expect(client.texts).toContain('青竹林')
    expect(client.texts).not.toContain('1200,901')
  })

  test('draws no text while nothing changes', () => {
    client.seconds(20)
    const writes = vi.spyOn(NxLabel.prototype, 'setString')
    client.seconds(20)
    expect(writes).not.toHaveBeenCalled()
  })

  test.each([
    [{ battery: -1, charging: 0, network: 0 }, []],
    [{ battery: 19, charging: 1, network: 1 }, ['frame', 'bar 19%', 'charging']],
    [{ battery: 20, charging: 0, network: 2 }, ['frame', 'bar 20%', 'network']],
  ])('shows the state of the device: %j', (device, marks) => {
    Object.assign(client.platform.shell, device)
    client.seconds(15.1)
    const { x, y } = icon(smallMapBtn)
    const isThere = (dx: number, dy: number) => client.nodes.some((node) => node.x === x + dx && node.y === y + dy)
    const shown = [
      isThere(-17, 27.5) && 'frame',
      isThere(-16.5, 27.5) && `bar ${device.battery}%`,
      isThere(7, 28) && 'charging',
      isThere(-50.5, 28.5) && 'network',
    ]
    expect(shown.filter(Boolean)).toEqual(marks)
  })

  test('opens the map, but not during an escort', () => {
    const { x, y } = icon(smallMapBtn)
    client.tapAt({ x: x + 70, y })
    expect(opened).toEqual([[worldMap, [mapArea]]])
    gameData.selfPlayerInfo.escorting = true
    tap(smallMapBtn)
    expect([opened.length, said]).toEqual([1, ['护送中']])
  })
})

test('a tap switches auto-fight, and during a pause it ends both', () => {
  const wishes = dataOf(app.eventBus, gameData.eventTypes.sceneInfo_afkSwitch)
  tap(afkBtn)
  expect(wishes).toEqual([true])
  gameData.selfPlayerInfo.setCancelAFKByHand(true)
  tap(afkBtn)
  expect([wishes, gameData.selfPlayerInfo.getCancelAFKByHand()]).toEqual([[true, false], false])
  gameData.selfPlayerInfo.escorting = true
  tap(afkBtn)
  expect([wishes.length, said]).toEqual([2, ['护送中']])
})

test('a new role starts without auto-fight and without buffs', () => {
  const buffs = [...gameData.templates.buffTemplateList.records.keys()]
  gameData.buffInfo.init(buffs.map((id) => ({ id, endTime: 0, level: 1 })))
  const isBuffed = () => nodesAt(buffBtn, 0, 0).length > 0
  expect(isBuffed()).toBe(true)
  tap(afkBtn)
  app.resetGameState()
  app.sceneModule?.panelController?.mainMenu2.localIconController.showAllIcon()
  expect(isBuffed()).toBe(false)
  const wishes = dataOf(app.eventBus, gameData.eventTypes.sceneInfo_afkSwitch)
  tap(afkBtn)
  expect(wishes).toEqual([true])
})

test.each([
  ['in the town', places.town, 80, '当前地图禁止切换PK模式'],
  ['below level 60', places.bamboo, 59, '角色未满60级，还请以和为贵'],
  ['at level 60 in the wild', places.bamboo, 60, undefined],
])('%s, the fight mode button gives the right answer', async (_, mapId, level, answer) => {
  await play(mapId, { level })
  const shown = vi.spyOn(app.sceneModule?.panelController as object as { showPkModePanel(): void }, 'showPkModePanel')
  tap(stateBtn)
  expect([said[0], shown.mock.calls.length]).toEqual([answer, answer ? 0 : 1])
})

test('the button of friends and chat opens the tab with news', () => {
  const wait = (kind: number, count: number) => app.mainPopTester?.setPopCount(kind, count)
  app.createMainPopTester()
  tap(socialBtn)
  wait(SHEJIAO_MAIL, 1)
  tap(socialBtn)
  wait(SHEJIAO_SILIAO, 1)
  tap(socialBtn)
  expect(opened).toEqual([
    [shejiao, undefined],
    [shejiao, [mail]],
    [shejiao, [friend]],
  ])
  expect(isLit(socialBtn)).toBe(true)
  for (const kind of [SHEJIAO_FRIEND, SHEJIAO_MAIL, SHEJIAO_SILIAO]) wait(kind, 0)
  expect(isLit(socialBtn)).toBe(false)
})

test('a fold button shows the red dot of its icons only while they are folded', () => {
  app.createMainPopTester()
  tap(menuBottomBtn)
  app.mainPopTester?.setPopCount(WEAPON_STONE, 1)
  expect(isLit(menuBottomBtn)).toBe(false)
  tap(menuBottomBtn)
  expect(isLit(menuBottomBtn)).toBe(true)
})

test('the upper fold button shows that a reward for recharging waits', () => {
  app.createMainPopTester()
  expect(isLit(menuUpBtn)).toBe(false)
  app.mainPopTester?.setPopCount(EVERYDAY_CHARGE, 1)
  expect(isLit(menuUpBtn)).toBe(true)
})

test('a fold button ignores notices whose icon is not unlocked yet', async () => {
  await play(places.town, { level: 1 })
  app.createMainPopTester()
  app.mainPopTester?.setPopCount(SWORD_DEVOLOP, 1)
  expect(isLit(menuBottomBtn)).toBe(false)
  gameData.selfPlayerInfo.setLevel(200)
  app.mainPopTester?.setPopCount(SWORD_DEVOLOP, 1)
  expect(isLit(menuBottomBtn)).toBe(true)
})

test('the VIP button shows the level, or the remaining time of a trial', () => {
  const level = () => client.nodes.some((node) => node instanceof ImageNumberLabel && node.getString() === '3')
  const vip = { level: 3, exp: 0, leftTime: 1800 }
  gameData.selfPlayerInfo.vipLevel = 3
  client.receive(VipInfoAnswer, { ...vip, trialState: 0 })
  expect([level(), client.texts.includes('30:00')]).toEqual([true, false])
  client.receive(VipInfoAnswer, { ...vip, trialState: 1 })
  expect([level(), client.texts.includes('30:00')]).toEqual([false, true])
  client.seconds(1)
  expect(client.texts).toContain('29:59')
  expect(icon(vipBtn).getPopTypeLst()).toEqual([])
})

test('offers the investment of ingots from level 60 on, in the first seven days', async () => {
  const setDay = (day: number) => {
    gameData.serverOpenTime = gameData.serverTime.getServerTimeSec() - day * SECONDS.day + 60
    app.eventBus.announce(gameData.eventTypes.global_dayUpdate)
  }
  await play(places.town, { level: 59 })
  const isThere = () => nodesAt(ybInvestBtn, 0, 0).length > 0
  setDay(7)
  expect(isThere()).toBe(false)
  gameData.selfPlayerInfo.setLevel(60)
  expect(isThere()).toBe(true)
  setDay(8)
  expect(isThere()).toBe(false)
})

test('previews the next function until its level is reached', () => {
  const { funPreOpenTemplateList } = gameData.templates
  const [first, second] = [...funPreOpenTemplateList.records.values()].filter(
    (preview) => preview.startLevel < preview.endLevel,
  )
  if (!first || !second) throw new Error('No activity is announced')
  gameData.selfPlayerInfo.setLevel(first.startLevel)
  expect(client.texts).toEqual(expect.arrayContaining([first.iconDesp, `${first.endLevel}级可开启`]))
  gameData.selfPlayerInfo.setLevel(first.endLevel)
  expect(client.texts).toContain(second.iconDesp)
  gameData.selfPlayerInfo.setLevel(999)
  expect(client.texts.filter((text) => text.endsWith('级可开启'))).toEqual([])
})
