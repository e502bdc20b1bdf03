import { expect, it } from 'vitest'
import { monster } from '../../content/tables/monsters'
import { places } from '../../content/tables/places'
import { app, gameData } from '../../src/core/app'
import { getPointDistance } from '../../src/core/utils/points'
import { TriggerInfo } from '../../src/data/triggers/TriggerInfo'
import { MODULETYPE } from '../../src/data/types/ModuleType'
import { PANELTABTYPE } from '../../src/data/types/PanelTabType'
import { TRIGGEREVENTTYPE } from '../../src/data/types/TriggerEventType'
import type { EngineNode, Point } from '../../src/platform/engine/EngineNode'
import type { SceneModule } from '../../src/scene/SceneModule'
import { NxLabel } from '../../src/ui/display/NxLabel'
import { seededChance } from '../HostileLink'
import { TestRealm } from '../testing/TestRealm'
import { WholeClient } from '../testing/WholeClient'
import { placeOf } from './placeOf'
import { SceneMonster } from './SceneMonster'
import { sceneRoleOf } from './SceneRole'
import { strike } from './strike'
import { putBack } from './walks'

interface Goal extends Point {
  readonly mapId: number
}

/** The button in the middle of the joystick. */
const MOUNT_BUTTON = { x: 175, y: 158 }
// In steps of the game, twenty a second
/** Between two orders. */
const LONGEST_PAUSE = 25
/** A role that stands for longer has arrived. */
const STEPS_AT_REST = 10
/** Longer than auto-fight waits after an interruption. */
const STEPS_AFTERWARDS = 140

/** Taps the button in this row of the daily window. */
function go(player: WholeClient, name: string) {
  player.open(MODULETYPE.daily, PANELTABTYPE.dailyTab1)
  player.act((client) => {
    const isName = (node: EngineNode) => node instanceof NxLabel && node.getString() === name
    const button = client.nodes.find((node) => node.name === 'btn_go' && node.getParent()?.children.some(isName))
    if (button) client.tap(button)
  })
}

const scene = () => app.sceneModule as SceneModule
const own = () => {
  const { selfRole } = scene().sceneInfo.roleList
  return { mapId: gameData.currentMapId, x: selfRole?.scenePos.x ?? 0, y: selfRole?.scenePos.y ?? 0 }
}

it.each([
  ['the chat', 36, () => app.eventBus.announce(gameData.eventTypes.common_showChatPanel, undefined)],
  ['a window', 41, () => app.moduleManager.openModule(MODULETYPE.bag)],
])('with %s open, the role follows the last of many orders and stays there', async (_, seed, open) => {
  const host = await TestRealm.open({ isGrown: true, random: seededChance(seed) })
  const player = await WholeClient.inGame(host)
  const chance = seededChance(seed)
  const pick = <T>(list: readonly T[]) => list[Math.floor(chance() * list.length)] as T
  const play = async (steps: number) => {
    for (let step = 0; step < steps; step++) await WholeClient.pass([player])
  }

  const { gateTemplateList, npcTemplateList, taskTemplateList } = host.realm.templates
  const people = [places.town, places.creek].flatMap((mapId) => npcTemplateList.getNpcsByMapId(mapId) ?? [])
  const goalOf = ({ mapId, targetPos }: (typeof people)[number]): Goal => ({ mapId, ...targetPos })
  const errands = [...taskTemplateList.records.values()].flatMap((task) => {
    const npc = people.find(({ templateId }) => templateId === task.submitNpcId)
    const isWalk = task.completeTriggers.some(({ eventType }) => eventType === TRIGGEREVENTTYPE.walkToNpc)
    return npc && isWalk ? [{ task, npc }] : []
  })

  /** A role on a gate would change maps. */
  const isFarFromGates = (place: Point) =>
    gateTemplateList.getGateListByMapId(gameData.currentMapId)?.every(({ pos }) => getPointDistance(pos, place) > 500)

  /** Each order sends the role somewhere, except the mount. */
  const orders: Record<string, () => Goal | undefined | Promise<Goal | undefined>> = {
    ground: () => {
      const { mapDataManager } = scene().sceneInfo
      const from = own()
      const spots = Array.from({ length: 50 }, () => ({
        x: Math.round(from.x + 600 * (chance() - 0.5)),
        y: Math.round(from.y + 400 * (chance() - 0.5)),
      }))
      const { depthSorter } = scene().viewController
      const isOpen = (spot: Point) =>
        mapDataManager.currentGrid?.getCellAt(spot.x, spot.y).isWalkableGround() &&
        !depthSorter.findAt(spot) &&
        isFarFromGates(spot)
      const spot = spots.find(isOpen)
      if (!spot) return undefined
      const { x, y } = app.layerManager.mapLayer.toWorld(spot.x, -spot.y)
      // On the way to a character, the first tap is ignored as accidental.
      const isSlip = scene().walkController.tapProtected && scene().sceneInfo.roleList.selfRole?.isMoving
      for (let taps = isSlip ? 2 : 1; taps > 0; taps--) scene().viewController.touchMap(x, y)
      // Before a flight, the tap is taken for an impatient second one.
      return scene().actionPathController.isLeaving ? undefined : { mapId: from.mapId, ...spot }
    },
    joystick: async () => {
      if (!isFarFromGates(own())) return undefined
      player.act(() => Object.assign(gameData, { joystickAngle: Math.floor(chance() * 360) }))
      await play(12)
      return player.act(() => {
        gameData.joystickAngle = gameData.JOYSTICK_RELEASED
        app.eventBus.announce(gameData.eventTypes.global_padReset)
        return own()
      })
    },
    character: () => {
      const npc = pick(people)
      scene().walkController.walkToNpc(npc.templateId)
      return goalOf(npc)
    },
    task: () => {
      const { task, npc } = pick(errands)
      app.triggerDispatcher.doTriggers(task.completeTriggers)
      return goalOf(npc)
    },
    flight: () => {
      const npc = pick(people)
      scene().flyShoeController.flyToNPC(npc.templateId)
      return goalOf(npc)
    },
    前往: () => {
      const escort = npcTemplateList.getNpc(npcTemplateList.ESCORT_NPC_ID)
      go(player, '护送佳人')
      return escort && goalOf(escort)
    },
    mount: () => {
      const { walkController, sceneInfo } = scene()
      walkController.rideHorse(!sceneInfo.roleList.selfRole?.roleInfo.isRiding(), false)
      return undefined
    },
  }

  for (let round = 0; round < 12; round++) {
    player.act(open)
    const given: string[] = []
    let goal: Goal | undefined
    while (!goal || given.length < 4) {
      const name = pick(Object.keys(orders))
      given.push(name)
      // The player cannot tap anything before the map is visible.
      await player.playUntil(() => scene().viewController.hasArrived)
      // Talks end only by themselves, and this player takes no tasks.
      player.act(() => scene().panelController?.hideNpcPanel())
      goal = (await player.act(() => orders[name]?.())) ?? goal
      await play(chance() * LONGEST_PAUSE)
    }
    let standing = 0
    await player.playUntil(() => {
      const { selfRole } = scene().sceneInfo.roleList
      standing = selfRole && !selfRole.isMoving && scene().viewController.hasArrived ? standing + 1 : 0
      return standing > STEPS_AT_REST
    })
    const isThere = () => {
      const at = player.act(own)
      return at.mapId === goal.mapId && getPointDistance(at, goal) < 60
    }
    const arrives = isThere()
    await play(STEPS_AFTERWARDS)
    expect([arrives, isThere()], `round ${round}: ${given}, ${JSON.stringify([goal, player.act(own)])}`).toEqual([
      true,
      true,
    ])
    expect(getPointDistance(placeOf(host.newestRole), goal)).toBeLessThan(60)
  }
})

it('a journey over three maps survives blows, jumps, taps on the horse and corrections by the server', async () => {
  const host = await TestRealm.open({ isGrown: true, random: seededChance(1) })
  const player = await WholeClient.inGame(host)
  const sceneRole = sceneRoleOf(host.newestRole)
  const owl = host.realm.templates.monsterTemplateList.getMonster(monster('夜枭'))
  if (!owl) throw new Error('There is no owl')
  const disturbances = [
    () =>
      strike(new SceneMonster(sceneRole.scene, owl, sceneRole), [sceneRole], {
        skillId: 3104,
        skillLevel: 1,
        aim: sceneRole,
      }),
    () =>
      player.act(() =>
        scene().jumpController.jumpToPoint(scene().sceneInfo.roleList.selfRole?.getDashPoint(150) ?? sceneRole),
      ),
    () => player.act((client) => client.tapAt(MOUNT_BUTTON)),
    () => putBack(sceneRole),
  ]
  const maps = new Set<number>()
  let arrivals = 0
  const { homeMapId: mapId, targetPos } = owl
  const callback = () => arrivals++
  player.act(() => scene().walkController.walkTo(mapId, targetPos, { mayFly: false, callback }))
  for (let step = 0; !arrivals && step < 4000; step++) {
    await WholeClient.pass([player])
    const hasArrived = player.act(() => {
      maps.add(gameData.currentMapId)
      return scene().viewController.hasArrived
    })
    if (hasArrived && step % 20 === 0) disturbances[(step / 20) % disturbances.length]?.()
  }
  expect([maps.size, arrivals, player.act(own)]).toEqual([3, 1, { mapId, ...targetPos }])
})

it.each([
  ['a boss', [MODULETYPE.boss], (player: WholeClient) => player.tapText('立即前往')],
  [
    'the training',
    [MODULETYPE.daily, PANELTABTYPE.dailyTab1],
    (player: WholeClient) => {
      player.act((client) => client.drag(client.named('itemContainer__1'), 0, 900))
      player.tick(30)
      go(player, '离线挂机')
      player.tapText('确 认')
    },
  ],
] as const)(
  'a role that is sent to %s does not turn back for a task that waited for the window to close',
  async (_, [id, ...tabs], leave) => {
    const host = await TestRealm.open({ isGrown: true })
    const player = await WholeClient.inGame(host)
    const [person] = host.realm.templates.npcTemplateList.getNpcsByMapId(places.creek) ?? []
    const { walk, walkToNpc } = TRIGGEREVENTTYPE
    const task = new TriggerInfo({ type: walk, eventType: walkToNpc, params: [person?.templateId ?? 0] })
    player.open(id, ...tabs)
    player.act(() => gameData.roleOrders.byItself(() => app.triggerDispatcher.handler(task)))
    const before = placeOf(host.newestRole).mapId
    leave(player)
    // The server's answer takes a moment.
    player.tick(6)
    await player.playUntil(() => gameData.currentMapId !== before && scene().viewController.hasArrived)
    const { mapId } = placeOf(host.newestRole)
    for (let step = 0; step < STEPS_AFTERWARDS; step++) await WholeClient.pass([player])
    expect([mapId === places.creek, placeOf(host.newestRole).mapId]).toEqual([false, mapId])
  },
)
