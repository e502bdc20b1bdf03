import { beforeEach, describe, expect, it, test, vi } from 'vitest'
import { guideSoon, guide as guideTo } from '../../../content/tables/guides'
import { places } from '../../../content/tables/places'
import { TestClient } from '../../../test/client'
import { dataOf } from '../../../test/events'
import { ALIVE, DEAD } from '../../../test/mapObjects'
import { app, gameData } from '../../core/app'
import { descriptionFile } from '../../core/DescriptionTable'
import { bytesOf } from '../../core/kinds'
import { fill, row } from '../../data/tables/templateFile'
import { TriggerInfo } from '../../data/triggers/TriggerInfo'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import { COPYTYPE } from '../../data/types/CopyType'
import { EVENTTYPE } from '../../data/types/EventType'
import { ICONTYPE } from '../../data/types/IconType'
import { MODULETYPE } from '../../data/types/ModuleType'
import { TRIGGEREVENTTYPE } from '../../data/types/TriggerEventType'
import { ChengJiuSuccessPanel } from '../../modules/chengjiu/ChengJiuSuccessPanel'
import { AchievementReachedAnswer } from '../../net/achievement/achievementMessages'
import { MailRecord, MailUpdateAnswer } from '../../net/mail/mailMessages'
import { ReliveAnswer, StateFlagsAnswer } from '../../net/scene/fightMessages'
import { RideAnswer } from '../../net/scene/walkMessages'
import type { EngineNode } from '../../platform/engine/EngineNode'
import { BattlePowerTip } from '../../ui/bars/BattlePowerTip'
import { GuideFunOpenPanel } from './GuideFunOpenPanel'
import { RideGuidePanel } from './RideGuidePanel'

const GUIDE = 1
/** A dragon pattern. */
const PATTERN = 402_003
const guide = (eventType: number, ...params: number[]) =>
  app.triggerDispatcher.handler(new TriggerInfo({ type: GUIDE, eventType, params }))

let client: TestClient
beforeEach(async () => {
  client = await TestClient.onMap(places.town)
})

const middle = () => ({ x: gameData.screenWidth / 2, y: gameData.screenHeight / 2 })
const shown = <T>(type: new (...values: never[]) => T) => client.nodes.some((node) => node instanceof type)

describe('a guide step that waits for a tap', () => {
  const [FIRST, SECOND, NOWHERE] = [1, 2, 99]
  const PRESS = 7001
  const PRESS_OTHER = 7002
  const point = (stepId: number) => guide(TRIGGEREVENTTYPE.newlyGuideEnter, stepId)
  const isGuiding = () => app.guideClickMask?.isGuiding
  const tapAnywhere = () => client.tap(client.nodes.findLast((node) => node.touch) as never)
  let pressed: number[]
  beforeEach(() => {
    const { guideEffectGroupTemplateList, triggersTemplateList } = gameData.templates
    const press = (button: number) => [
      new TriggerInfo({ type: GUIDE, eventType: TRIGGEREVENTTYPE.guideClickBtn, params: [button] }),
    ]
    fill(triggersTemplateList, [
      { id: PRESS, triggers: press(1) },
      { id: PRESS_OTHER, triggers: press(2) },
    ])
    fill(guideEffectGroupTemplateList, [
      { id: FIRST, clickTriggerId: PRESS, effectIds: [1, 12345] },
      { id: SECOND, clickTriggerId: PRESS_OTHER },
    ])
    pressed = dataOf(app.eventBus, EVENTTYPE.guide_click_btn)
  })

  it('continues with the tap, or by itself after ten seconds', () => {
    point(FIRST)
    tapAnywhere()
    expect([isGuiding(), pressed]).toEqual([false, [1]])
    point(SECOND)
    client.seconds(9.9)
    expect([isGuiding(), pressed]).toEqual([true, [1]])
    client.seconds(0.2)
    expect([isGuiding(), pressed]).toEqual([false, [1, 2]])
  })
  it('is cancelled by another step, which does not begin itself, but not by an unknown one', () => {
    point(FIRST)
    point(NOWHERE)
    expect(isGuiding()).toBe(true)
    point(SECOND)
    client.seconds(11)
    expect([isGuiding(), pressed]).toEqual([false, []])
  })
  it.each<[string, () => void]>([
    ['the connection is lost', () => app.eventBus.announce(EVENTTYPE.global_socketClosed)],
    ['the player logs out', () => app.resetGameState()],
  ])('ends when %s', (_, happen) => {
    point(FIRST)
    happen()
    client.seconds(11)
    expect([isGuiding(), pressed]).toEqual([false, []])
  })
})

it('a guide that begins after the connection is lost does not cover the question whether to reconnect', () => {
  for (const trigger of guideSoon('pet')) app.triggerDispatcher.handler(trigger)
  app.eventBus.announce(EVENTTYPE.global_socketClosed)
  client.seconds(2)
  expect(app.layerManager.topPanel).toBeUndefined()
})

it.each([720, 960])('an arrow points at the button of a window on a screen %d points high', async (height) => {
  client = await TestClient.onMap(places.town, { level: 300 }, undefined, { height })
  gameData.furnaceInfo.furnaceExp = 1e6
  for (const trigger of guideTo('tempering')) app.triggerDispatcher.handler(trigger)
  const heightOf = (node?: EngineNode) => node?.toWorld().y ?? Number.NaN
  const above = heightOf(app.guideClickMask?.children.at(-1)) - heightOf(client.findText('提 升'))
  expect([above > 20, above < 60]).toEqual([true, true])
})

describe('a guide to a button that the player may have used already', () => {
  const fillHole = (templateId: number) => gameData.furnaceInfo.updateLongWen([{ index: 1, templateId, level: 1 }])
  const start = (name: Parameters<typeof guideTo>[0]) => {
    for (const trigger of guideTo(name)) app.triggerDispatcher.handler(trigger)
    return app.guideClickMask?.isGuiding ?? false
  }

  it.each<[Parameters<typeof guideTo>[0], (isUsed: boolean) => void]>([
    ['signing', (isUsed) => gameData.welfareInfo.updateWeekSignInfo(isUsed ? [gameData.serverTime.getWeekDay()] : [])],
    [
      'letter',
      (isUsed) =>
        client.receive(MailUpdateAnswer, {
          mails: [{ id: 1, mail: row(MailRecord, { coins: 5, attachState: Number(isUsed) }) }],
        }),
    ],
    ['pattern', (isUsed) => fillHole(isUsed ? PATTERN : 0)],
  ])('%s: points at it only while it has an effect', (name, use) => {
    use(true)
    expect(start(name)).toBe(false)
    use(false)
    expect(start(name)).toBe(true)
  })
  it('ends when the player closes the window', () => {
    expect(start('pattern')).toBe(true)
    app.layerManager.closeAllPanels()
    client.tick()
    expect(app.guideClickMask?.isGuiding).toBe(false)
  })
  it('continues with the next button', () => {
    fillHole(PATTERN)
    start('pattern')
    client.seconds(1.5)
    expect([client.sees('分 解'), app.guideClickMask?.isGuiding]).toEqual([['分 解'], true])
  })
})

describe('the first ride', () => {
  const walks = () => dataOf(app.eventBus, EVENTTYPE.trigger_walkToNpc)
  beforeEach(() => guide(TRIGGEREVENTTYPE.guideRide))
  const swipe = (way: number) =>
    client.drag(client.nodes.find((node) => node instanceof RideGuidePanel) as never, 0, way)

  it.each([
    [-200, false],
    [50, false],
    [51, true],
  ])('begins with a swipe of %d points: %s', (way, begins) => {
    const led = walks()
    swipe(way)
    expect([shown(RideGuidePanel), led]).toEqual([!begins, begins ? [100105] : []])
  })
  it('begins by itself after ten seconds', () => {
    const led = walks()
    // It does not wait long for a missing picture.
    client.seconds(11.1)
    expect([shown(RideGuidePanel), led]).toEqual([false, [100105]])
  })
  it('waits until the mount has been presented and its achievement is gone', () => {
    swipe(51)
    const [{ id } = { id: 0 }] = gameData.templates.achieveTemplateList.getGroupList()[1]?.[0] ?? []
    client.receive(AchievementReachedAnswer, { id })
    guide(TRIGGEREVENTTYPE.guideNewFunOpen, 0, ICONTYPE.bag, 0, 0)
    guide(TRIGGEREVENTTYPE.guideRide)
    const isCovering = Array.from({ length: 15 }, () => {
      client.seconds(1)
      return shown(RideGuidePanel) && (shown(GuideFunOpenPanel) || shown(ChengJiuSuccessPanel))
    })
    expect([isCovering.includes(true), shown(RideGuidePanel)]).toEqual([false, true])
  })
  it('begins at once if the player has mounted already', () => {
    swipe(51)
    client.receive(RideAnswer, { roleId: 1, isRiding: true, speed: 9 })
    const led = walks()
    guide(TRIGGEREVENTTYPE.guideRide)
    expect([shown(RideGuidePanel), led]).toEqual([false, [100105]])
  })
  it('does not begin when the connection is lost', () => {
    const led = walks()
    app.eventBus.announce(EVENTTYPE.global_socketClosed)
    client.seconds(11)
    expect([shown(RideGuidePanel), led]).toEqual([false, []])
  })
})

describe('the presentation of a new function', () => {
  const open = (...params: number[]) => guide(TRIGGEREVENTTYPE.guideNewFunOpen, ...params)

  it('is not covered by a gain of battle power', () => {
    app.tipManager.showBattlePowerChange(100)
    open(0, 5, 0, 9)
    client.tick(2)
    const gain = client.nodes.find((node) => node instanceof BattlePowerTip)
    expect(gain?.y).toBeGreaterThan(middle().y + 200)
  })

  it('stops the role, flies to its place with a tap or after three seconds, and continues with the next one', () => {
    const stops = dataOf(app.eventBus, EVENTTYPE.sceneInfo_afkSwitch)
    const flights = dataOf(app.eventBus, EVENTTYPE.guide_icon_move)
    open(0, 5, 0, 9)
    open(0, 6, 0, 9)
    expect(stops).toEqual([false])
    client.press(middle().x, 20)
    client.seconds(2.9)
    expect([shown(GuideFunOpenPanel), flights]).toEqual([true, []])
    client.seconds(0.2)
    expect([shown(GuideFunOpenPanel), flights]).toEqual([true, [[0, 5, 0, 9, false]]])
    client.seconds(3.1)
    expect([shown(GuideFunOpenPanel), flights.length]).toEqual([false, 2])
  })
  it('waits until the role has arrived where the player has sent it', () => {
    const { x, y } = client.sceneModule.sceneInfo.roleList.selfRole?.scenePos ?? middle()
    const arrived = vi.fn(() => shown(GuideFunOpenPanel))
    client.sceneModule.walkController.walkTo(places.town, { x: x - 200, y }, { callback: arrived })
    open(0, 5, 0, 9)
    client.seconds(2)
    expect([arrived.mock.results[0]?.value, shown(GuideFunOpenPanel)]).toEqual([false, true])
  })
  it('waits until the previous one has arrived at its place', () => {
    const { bag, vipBtn } = ICONTYPE
    open(0, bag, 0, 0)
    open(0, vipBtn, 0, 0)
    client.seconds(3.1)
    const isSecondThere = [shown(GuideFunOpenPanel)]
    client.seconds(2)
    expect([...isSecondThere, shown(GuideFunOpenPanel)]).toEqual([false, true])
  })
  it('holds the role on its way, which it continues afterwards', () => {
    const { roleList } = client.sceneModule.sceneInfo
    const { x, y } = roleList.selfRole?.scenePos ?? middle()
    const target = { x: x - 200, y }
    gameData.roleOrders.byItself(() => client.sceneModule.walkController.walkTo(places.town, target))
    open(0, 12345, 0, 0)
    client.seconds(2.9)
    const heldAt = roleList.selfRole?.scenePos.x
    client.seconds(2)
    expect([heldAt, roleList.selfRole?.scenePos.x]).toEqual([x, target.x])
  })
  it('does not end a fight that begins meanwhile', () => {
    open(0, 12345, 0, 0)
    client.sceneModule.attackController.startAutoFight()
    client.seconds(4)
    expect(client.sceneModule.sceneInfo.roleList.selfRole?.actionState.isAutoFighting()).toBe(true)
  })
  it('resumes auto-fighting only if the role was fighting before', () => {
    const { attackController } = app.sceneModule ?? {}
    const switches = dataOf(app.eventBus, EVENTTYPE.sceneInfo_afkSwitch)
    open(0, 12345, 0, 0)
    client.seconds(3.1)
    expect(switches).toEqual([false])
    attackController?.startAutoFight()
    open(0, 12345, 0, 0)
    client.seconds(3.1)
    expect(switches).toEqual([false, false, true])
  })
  it.each([
    ['the next floor of the dungeon, and then resumes the fight', places.tower, true],
    ['the way out of the dungeon, which ends the fight', places.town, false],
  ])('stays open on %s', async (_, mapId, resumesFight) => {
    const flights = dataOf(app.eventBus, EVENTTYPE.guide_icon_move)
    await client.enterMap(places.tower)
    client.sceneModule.attackController.startAutoFight()
    open(0, 5, 0, 9)
    client.seconds(1)
    await client.enterMap(mapId)
    client.seconds(6)
    expect(flights).toEqual([[0, 5, 0, 9, resumesFight]])
  })
  it('resumes the fight after the revival if the role has died meanwhile', () => {
    const self = { objId: 1, objType: COMMONSTATICTYPE.soType_role }
    gameData.copyInfo.copyId = COPYTYPE.WARSPORTS_ID
    client.sceneModule.attackController.startAutoFight()
    open(0, 12345, 0, 0)
    client.receive(StateFlagsAnswer, { ...self, stateFlags: DEAD })
    client.seconds(4)
    client.receive(ReliveAnswer, { roleId: self.objId, ...middle(), hp: 700, stateFlags: ALIVE })
    expect(client.sceneModule.sceneInfo.roleList.selfRole?.actionState.isAutoFighting()).toBe(true)
  })
  it.each([
    ['a function', 0, 12345, 0],
    ['a skill', 1, 99, 0],
    ['a look', 2, 5, 99],
    ['a kind', 9, 0, 0],
  ])('of %s that does not exist still continues', (_, kind, id, style) => {
    const flights = dataOf(app.eventBus, EVENTTYPE.guide_icon_move)
    open(kind, id, style, 0)
    // It does not wait long for a missing picture.
    client.seconds(4.1)
    expect(flights).toEqual([[kind, id, style, 0, false]])
  })
})

test('a talk plays line by line, from either side, and only once', () => {
  const talk = (key: string) => app.eventBus.announce(EVENTTYPE.show_dialoguePanel, key)
  const words = () => client.texts.filter((text) => /^[甲乙丙]$/.test(text))
  const text = '1,甲,2|2,乙|1,丙,1'
  app.descriptionTable.init(bytesOf(descriptionFile, [{ key: 'sea', text }]))
  talk('nothing')
  expect(words()).toEqual([])
  talk('sea')
  const lines = [1, 3, 3].map((seconds) => {
    client.seconds(seconds)
    return words()
  })
  expect(lines).toEqual([['甲'], ['乙'], ['丙']])
  client.seconds(3.1)
  talk('sea')
  expect(words()).toEqual([])
})

test('a talk that begins while a window covers another one is played afterwards', () => {
  const texts = ['甲', '乙'].map((word) => ({ key: word, text: `1,${word}` }))
  app.descriptionTable.init(bytesOf(descriptionFile, texts))
  const [first, second] = texts.map(
    ({ key }) =>
      () =>
        app.eventBus.announce(EVENTTYPE.show_dialoguePanel, key),
  )
  first?.()
  client.open(MODULETYPE.bag)
  const window = app.layerManager.topPanel
  second?.()
  client.seconds(9)
  window?.dispose()
  const lines = [1, 3.5].map((seconds) => {
    client.seconds(seconds)
    return client.texts.filter((text) => /^[甲乙]$/.test(text))
  })
  expect(lines).toEqual([['甲'], ['乙']])
})
