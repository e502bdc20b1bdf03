import { beforeEach, describe, expect, it, vi } from 'vitest'
import { places } from '../../../content/tables/places'
import { TestClient } from '../../../test/client'
import { listen } from '../../../test/events'
import { app, gameData } from '../../core/app'
import { FriendItemInfo } from '../../data/friend/FriendItemInfo'
import { row } from '../../data/tables/templateFile'
import { TriggerInfo } from '../../data/triggers/TriggerInfo'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import { EVENTTYPE, type EventId } from '../../data/types/EventType'
import { MODULETYPE } from '../../data/types/ModuleType'
import { CopyExitRequest } from '../../net/copy/copyMessages'
import { LookRequest } from '../../net/look/lookMessages'
import { FlyToMapRequest } from '../../net/scene/mapMessages'
import { DropsEnterAnswer, SceneDropRecord } from '../../net/scene/thingMessages'
import { TaskAcceptRequest, TaskSubmitRequest } from '../../net/task/taskMessages'
import { TeamApplyRequest } from '../../net/team/teamMessages'
import { setDog } from '../../scene/companions'
import type { SelfSceneRoleInfo } from '../../scene/infos/SelfSceneRoleInfo'
import { BaseModule } from '../../ui/panels/BaseModule'
import { BasePanel } from '../../ui/panels/BasePanel'

const HERBALIST = 100102
const MAYOR = 100201
const OWN_ID = 1
const COINS = 100101

let client: TestClient
let role: SelfSceneRoleInfo
beforeEach(async () => {
  client = await TestClient.onMap(places.bamboo, { roleId: OWN_ID, warehouseCapacity: 8 })
  role = app.sceneModule?.sceneInfo.roleList.selfRole as SelfSceneRoleInfo
})

const run = (text: string) => app.triggerDispatcher.handler(new TriggerInfo().initWithString(text))
const walkBy = (distance: number) => {
  const { x, y } = role.scenePos
  return `3$105$0$0$${places.bamboo}$${x + distance}$${y}$0`
}

describe('a walk', () => {
  it('waits until the own role can walk; only the last one counts', () => {
    const { x } = role.scenePos
    const canWalk = vi.spyOn(role, 'canWalk').mockReturnValue(false)
    run(walkBy(-100))
    run(walkBy(100))
    client.seconds(1)
    expect(role.scenePos.x).toBe(x)
    canWalk.mockRestore()
    client.seconds(2)
    expect(role.scenePos.x).toBe(x + 100)
  })

  it('that was waiting is dropped when the player sends the role elsewhere', () => {
    const { x, y } = role.scenePos
    const canWalk = vi.spyOn(role, 'canWalk').mockReturnValue(false)
    run(walkBy(100))
    canWalk.mockRestore()
    client.sceneModule.walkController.walkTo(places.bamboo, { x: x - 100, y }, { isClickStage: true })
    client.seconds(2)
    expect(role.scenePos.x).toBe(x - 100)
  })

  it('that the game starts itself waits until the role has arrived where the player has sent it', () => {
    const { x, y } = role.scenePos
    const nextStep = walkBy(100)
    const arrived = vi.fn(() => role.scenePos.x)
    client.sceneModule.walkController.walkTo(places.bamboo, { x: x - 100, y }, { callback: arrived })
    client.tick(5)
    gameData.roleOrders.byItself(() => run(nextStep))
    client.seconds(4)
    expect([arrived.mock.results[0]?.value, role.scenePos.x]).toEqual([x - 100, x + 100])
  })

  it('that the game starts itself waits until the player has closed a window', () => {
    const { x } = role.scenePos
    const window = new BasePanel()
    window.show()
    gameData.roleOrders.byItself(() => run(walkBy(100)))
    client.seconds(1)
    expect(role.scenePos.x).toBe(x)
    window.dispose()
    client.seconds(2)
    expect(role.scenePos.x).toBe(x + 100)
  })

  const callDog = () => {
    const [pet] = gameData.templates.petTemplateList.recordsInOrder
    role.figureStyle.setStyleValue(COMMONSTATICTYPE.style_Dog, pet?.style_bin ?? 0)
    setDog(role)
  }
  const dropLoot = (dropId: number, ownerId = OWN_ID) => {
    const { x, y } = role.scenePos
    const drop = row(SceneDropRecord, { dropId, templateId: COINS, x, y: y - 200, ownerId })
    client.receive(DropsEnterAnswer, { drops: [drop] })
  }
  it.each([
    ['waits until the dog has fetched the loot of its player', OWN_ID, 0],
    ['does not wait for loot that others have left', 0, 100],
  ])('that the game starts itself %s', (_, ownerId, distance) => {
    const { x } = role.scenePos
    callDog()
    for (const id of [5, 6, 7]) dropLoot(id, ownerId)
    gameData.roleOrders.byItself(() => run(walkBy(100)))
    client.seconds(1)
    expect(role.scenePos.x - x).toBe(distance)
    client.seconds(8)
    expect(role.scenePos.x - x).toBe(100)
  })

  it('that waits for the dog does not end a fight that the player has begun elsewhere', () => {
    const { x, y } = role.scenePos
    callDog()
    dropLoot(5)
    gameData.roleOrders.byItself(() => run(walkBy(100)))
    client.sceneModule.walkController.walkToPointAndFight(places.bamboo, { x: x - 200, y })
    client.seconds(1)
    dropLoot(6)
    client.seconds(1)
    expect([role.isMoving, role.actionState.isAutoFighting()]).toEqual([false, true])
  })

  it('that is waiting does not move the next role', () => {
    const canWalk = vi.spyOn(role, 'canWalk').mockReturnValue(false)
    run(walkBy(100))
    app.eventBus.announce(EVENTTYPE.common_resetGame)
    canWalk.mockRestore()
    client.tick(2)
    expect(role.isMoving).toBe(false)
  })

  it.each([
    ['before the own role has arrived', EVENTTYPE.enterMapServerComplate],
    ['before the player sees it', EVENTTYPE.sceneInfo_roleAdd],
  ])('that is requested while a map loads, %s, continues on the new map', async (_, moment) => {
    const { town, bamboo } = places
    const asked = vi.fn(() => run(`3$105$0$0$${town}$1800$1700$0`))
    const { roleList } = app.sceneModule?.sceneInfo ?? {}
    for (const bus of [app.eventBus, roleList]) bus?.addEventListener(moment, asked, client)
    await client.enterMap(bamboo)
    for (const bus of [app.eventBus, roleList]) bus?.removeEventListener(moment, asked, client)
    client.tick()
    expect([asked.mock.calls.length, client.sent(FlyToMapRequest)]).toEqual([1, [{ mapId: town }]])
    await client.enterMap(town)
    client.seconds(10)
    expect(app.sceneModule?.sceneInfo.roleList.selfRole?.scenePos).toEqual({ x: 1800, y: 1700 })
  })

  it('from a dungeon to a character outside begins after the player has left', async () => {
    const walks: unknown[] = []
    const { trigger_walkToPoint, trigger_walkToNpc, trigger_walkToNpcNoPanel } = EVENTTYPE
    listen(walks, app.eventBus, trigger_walkToPoint, trigger_walkToNpc, trigger_walkToNpcNoPanel)
    Object.assign(gameData.copyInfo, { copyId: 7, lastCopyId: 7 })
    // The story must not lead the role out of a fight.
    gameData.roleOrders.byItself(() => run(walkBy(100)))
    gameData.roleOrders.byItself(() => run(`3$103$0$0$${HERBALIST}$0$0$0`))
    const word = '离开副本后自动前往'
    expect([client.sees(word), client.textsAfter(() => run(`3$108$0$0$${MAYOR}$0$0$0`), word)]).toEqual([[], [word]])
    expect(walks).toEqual([])
    gameData.copyInfo.copyId = 0
    await client.enterMap(places.bamboo)
    await client.enterMap(places.town)
    expect(walks).toEqual([[trigger_walkToNpcNoPanel, MAYOR]])
    // The way crosses both maps.
    expect(app.sceneModule?.sceneInfo.roleList.selfRole?.isMoving).toBe(true)
  })
})

it.each([
  ['6$601$0$0$123$0$0$0', TaskAcceptRequest, { taskId: 123 }],
  ['6$602$0$0$123$0$0$0', TaskSubmitRequest, { taskId: 123, payFlag: 0 }],
  ['9$905$0$0$5$2$77$0', LookRequest, { roleId: 5, serverId: 2, showItemId: 77 }],
  ['5$1501$0$0$0$0$0$0', CopyExitRequest, {}],
])('%s sends a request to the server', (text, request, values) => {
  run(text)
  expect(client.sent<object>(request)).toEqual([values])
})

it('a link asks the player before he applies to a team', () => {
  run('9$202$0$0$9007199254740991$0$0$0')
  expect(client.sent(TeamApplyRequest)).toEqual([])
  client.tapNamed('btn1')
  expect(client.sent(TeamApplyRequest)).toEqual([{ teamId: 2 ** 53 - 1 }])
})

it.each([
  ['9$201$0$0$0$0$0$0', '您已经有帮派了'],
  ['9$202$0$0$8$0$0$0', '你已经有队伍'],
  [`9$905$0$0$${OWN_ID}$1$77$0`, '不能查看自己'],
  ['1$1008$0$前方有狼$0$0$0$0', '前方有狼'],
])('%s shows the message %s', (text, message) => {
  gameData.selfPlayerInfo.clubId = 3
  gameData.teamInfo.teamId = 4
  run(text)
  client.tick()
  expect(client.texts).toContain(message)
})

it('the name of a player opens a menu for that player, except for the own name; friends keep their real names', () => {
  const open = vi.spyOn(app.tipManager, 'showFunctionTip')
  run(`9$904$0$自己$${OWN_ID}$1$0$0`)
  run('9$904$0$燕小七$5$2$0$0')
  gameData.friendInfo.updateFriendList([[new FriendItemInfo({ roleId: 6, name: '阿青' })]])
  run('9$904$0$燕小七$6$2$0$0')
  expect(open.mock.calls.map(([, target]) => target)).toMatchObject([
    { id: 5, serverId: 2, name: '燕小七' },
    { id: 6, serverId: 2, name: '阿青' },
  ])
})

it.each([
  ['4$405$0$0$9001$30$40$0', [[EVENTTYPE.trigger_flyToPoint, [9001, 30, 40]]]],
  ['4$408$0$0$9001$30$40$0', []],
  ['5$2001$0$0$4$0$0$0', [[EVENTTYPE.welfare_popupNotice, [2, 4, 'sceneIconNew/mainmenu_btn6.png', '帮派']]]],
  ['5$2001$0$0$5$0$0$0', []],
  ['5$5001$0$0$0$0$0$0', [EVENTTYPE.common_closePopups, EVENTTYPE.common_hideChatPanel]],
  ['2$10001$0$0$0$0$0$0', [EVENTTYPE.showVipExperiencePanel]],
])('%s is passed on as events', (text, events) => {
  const announced: unknown[] = []
  listen(announced, app.eventBus, ...(Object.values(EVENTTYPE) as EventId[]))
  run(text)
  expect(announced).toEqual(events)
})

it('guide steps start and stop the fight, and stop a walk', () => {
  const isFighting = () => role.actionState.isAutoFighting()
  run('1$1101$0$0$1$0$0$0')
  expect(isFighting()).toBe(true)
  run('1$1101$0$0$2$0$0$0')
  expect(isFighting()).toBe(false)
  run(walkBy(100))
  run('1$1100$0$0$0$0$0$0')
  expect(role.isMoving).toBe(false)
})

it('opens a window at its tab, if the player has unlocked it', () => {
  class Club extends BaseModule {}
  app.moduleManager.registerModule(MODULETYPE.club, Club)
  const openTab = () => {
    run('2$1500$0$0$1501$7$0$0')
    return app.moduleManager.getModule(MODULETYPE.club)?.moduleData
  }
  gameData.selfPlayerInfo.level = 1
  expect(openTab()).toBeUndefined()
  gameData.selfPlayerInfo.level = 100
  expect(openTab()).toEqual([1501, 7, 0, 0])
})
