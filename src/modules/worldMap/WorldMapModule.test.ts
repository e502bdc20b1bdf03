import { afterEach, expect, it, vi } from 'vitest'
import { monsters } from '../../../content/tables/monsters'
import { places } from '../../../content/tables/places'
import { TestClient } from '../../../test/client'
import { dataOf } from '../../../test/events'
import { framesIn } from '../../../test/framesIn'
import { visibleNodes } from '../../../test/visibleNodes'
import { app, gameData } from '../../core/app'
import { row } from '../../data/tables/templateFile'
import { TeamMemberInfo } from '../../data/team/TeamMemberInfo'
import { MODULETYPE } from '../../data/types/ModuleType'
import { panelClassType } from '../../data/types/PanelClassType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { FlyShoesRequest } from '../../net/bag/bagMessages'
import { ContestFlagsAnswer } from '../../net/club/clubActivityMessages'
import { AttackAnswer, HitRecord } from '../../net/scene/fightMessages'
import { FlyToMapRequest } from '../../net/scene/mapMessages'
import { MovePathRequest } from '../../net/scene/walkMessages'
import { TeamAnswer, TeamPositionsAnswer } from '../../net/team/teamMessages'
import { engineLoader } from '../../platform/engine/EngineLoader'
import type { Point } from '../../platform/engine/EngineNode'
import type { SelfSceneRoleInfo } from '../../scene/infos/SelfSceneRoleInfo'
import { NxNode } from '../../ui/display/NxNode'
import { CityMapBtn } from './CityMapBtn'
import { CityMapMonsterTips } from './CityMapMonsterTips'
import { CityMapTitle } from './CityMapTitle'

const { mapArea, mapWorld } = PANELTABTYPE
const SELF = 1
const DOT = 'iconNew/yellowPoint.png'
const GOAL = 'iconNew/greenPoint.png'
const OWN = 'iconNew/ui_playerGreen.png'
const MATE = 'iconNew/ui_playerRed.png'
const LOCK = 'iconNew/ui_lockIcon1.png'
/** Neutral, red side, blue side. */
const FLAGS = [3, 2, 1].map((number) => `iconNew/ui_flagIcon${number}.png`)

let client: TestClient
afterEach(() => vi.restoreAllMocks())

/** Opens the window and waits for its pictures. */
async function open(...data: number[]) {
  app.moduleManager.openModule(MODULETYPE.worldMap, data)
  await client.load(60)
}
const marks = (...frames: string[]) => framesIn(client.named('mapImg'), ...frames)
const targetOf = (name: string) => monsters.find((monster) => monster.name === name)?.targetPos as Point

it('walks to a tapped place and removes the dots that are passed', async () => {
  client = await TestClient.onMap(places.bamboo, {}, targetOf('竹海大王'))
  await open(mapArea)
  client.tapNamed('mapImg')
  const goal = client.sent(MovePathRequest).at(-1)?.points.at(-1) ?? { x: 0, y: 0 }
  const { width = 0, height = 0 } = app.sceneModule?.sceneInfo.mapDataManager.getMapTemplate(places.bamboo) ?? {}
  expect(Math.hypot(goal.x - width / 2, goal.y - height / 2)).toBeLessThan(100)
  expect(marks(DOT, GOAL)).toEqual([DOT, GOAL])
  client.seconds(60)
  expect(marks(DOT, GOAL)).toEqual([])
})

it('shows the path of a role that is already walking, and removes the dots on a slow page too', async () => {
  client = await TestClient.onMap(places.bossDen, {}, { x: 400, y: 700 })
  const role = client.sceneModule.sceneInfo.roleList.selfRole as SelfSceneRoleInfo
  const walk = (speed: number) => {
    role.speed = speed
    client.sceneModule.walkController.walkTo(places.bossDen, { x: 1400, y: 700 })
  }
  walk(1)
  await open(mapArea)
  expect(marks(DOT, GOAL)).toEqual([DOT, GOAL])
  walk(80)
  client.tickSlowly(4)
  expect(marks(DOT, GOAL)).toEqual([GOAL])
})

it('describes monsters and leads there on foot or by air', async () => {
  client = await TestClient.onMap(places.bamboo)
  await open(mapArea)
  expect(client.texts).toContain('1级')
  client.tapText('竹叶青')
  expect(client.texts).toContain('3级')
  // There are no recommendations for bosses.
  client.tapText('竹海大王')
  expect(client.texts).not.toContain('3级')

  client.tapText('前 往')
  const { x, y } = targetOf('竹海大王')
  const goal = client.sent(MovePathRequest).at(-1)?.points.at(-1) ?? { x: 0, y: 0 }
  expect(Math.hypot(goal.x - x, goal.y - y)).toBeLessThan(100)

  const refusals = dataOf(app.eventBus, gameData.eventTypes.common_flyShoesTipsPanel)
  client.tapNamed('tingariaIcon')
  expect([refusals.length, client.sent(FlyShoesRequest).length]).toEqual([1, 0])
  gameData.selfPlayerInfo.vipLevel = 1
  client.tapNamed('tingariaIcon')
  expect(client.sent(FlyShoesRequest)).toMatchObject([{ mapId: places.bamboo, x, y }])
})

it.each<[happens: string, meet: () => void]>([
  ['the role fights at its destination', () => client.seconds(60)],
  [
    'a monster attacks it on the way',
    () => {
      const { selfRole } = client.sceneModule.sceneInfo.roleList
      const strokes = [{ hp: 1, damageKind: 0 }]
      const hit = { objId: selfRole?.getObjId(), objType: selfRole?.getObjType(), strokes }
      client.receive(AttackAnswer, row(AttackAnswer, { hits: [row(HitRecord, hit)] }))
    },
  ],
])('shows the path and closes when %s', async (_, meet) => {
  client = await TestClient.onMap(places.bamboo)
  await open(mapArea)
  client.tapText('竹海大王')
  client.tapText('前 往')
  client.seconds(1)
  expect(marks(DOT)).toEqual([DOT])
  meet()
  client.tick()
  expect(app.layerManager.isPlayerBusy).toBe(false)
})

it('fills a map once if its picture was lost and loaded again', async () => {
  client = await TestClient.onMap(places.bamboo)
  const load = engineLoader.loadPicture.bind(engineLoader)
  let isLost = false
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  vi.spyOn(engineLoader, 'loadPicture').mockImplementation(async (path) => {
    if (isLost || !path.includes('cityMap')) return load(path)
    isLost = true
    throw new Error('No connection')
  })
  await open(mapArea)
  client.seconds(5)
  await open(mapArea)
  expect([isLost, client.texts.filter((text) => text === '灰狼').length]).toEqual([true, 1])
})

it('shows team members while they are on the map', async () => {
  client = await TestClient.onMap(places.bamboo)
  await open(mapArea)
  const member = (roleId: number, mapId: number) =>
    Object.assign(new TeamMemberInfo(), row(TeamMemberInfo, { roleId, mapId, isOnline: true }))
  const team = (...members: TeamMemberInfo[]) =>
    client.receive(TeamAnswer, row(TeamAnswer, { teamId: 7, leaderId: SELF, members }))
  const isSeen = () => marks(MATE).length > 0
  team(member(SELF, places.bamboo), member(2, places.town))
  expect([isSeen(), marks(OWN)]).toEqual([false, [OWN]])
  client.receive(TeamPositionsAnswer, { positions: [{ roleId: 2, mapId: places.bamboo, x: 5, y: 6 }] })
  expect(isSeen()).toBe(true)
  team(member(SELF, places.bamboo))
  expect([isSeen(), marks(OWN)]).toEqual([false, [OWN]])
})

it('shows another map without the people of this one', async () => {
  client = await TestClient.onMap(places.town)
  await open(mapArea)
  expect([marks(OWN), client.texts.includes('前 往')]).toEqual([[OWN], false])
  app.layerManager.closeAllPanels()
  await open(mapArea, places.bamboo)
  expect([marks(OWN), client.texts.includes('竹叶青')]).toEqual([[], true])
})

it('updates the accessible maps when the player gains a level', async () => {
  client = await TestClient.onMap(places.town, { level: 50 })
  await client.load(60)
  await open(mapWorld)
  const valley = (kind: typeof CityMapBtn | typeof CityMapTitle) =>
    client.nodes.find((node) => node instanceof kind && node.map.mapId === places.dragonValley) as NxNode
  const locks = () => client.nodes.filter((node) => framesIn(node, LOCK).length && !node.children.length).length
  const before = locks()
  client.tap(valley(CityMapBtn))
  expect(client.texts).toContain('达到180级可进入该地图。')
  gameData.selfPlayerInfo.level = 180
  gameData.selfPlayerInfo.announce(gameData.eventTypes.playerInfo_levelUpdate)
  expect(locks()).toBeLessThan(before)
  expect(client.sent(FlyToMapRequest)).toEqual([])
  client.tap(valley(CityMapTitle))
  expect(client.sent(FlyToMapRequest)).toEqual([{ mapId: places.dragonValley }])
})

it('the separate world map closes with other popups', async () => {
  client = await TestClient.onMap(places.town)
  const panel = app.panelManager.showPanel(panelClassType.worldMapPanel)
  expect(client.texts).toContain('世界地图')
  app.eventBus.announce(gameData.eventTypes.common_closePopups)
  expect(panel?.released).toBe(true)
})

it('shows the owners of the strongholds', async () => {
  client = await TestClient.onMap(places.contestField)
  await open(mapArea)
  const picture = client.named('mapImg')
  const flags = () =>
    [...visibleNodes(picture)]
      .filter((node) => node.getParent()?.getParent() === picture && !node.children.length)
      .flatMap((node) => framesIn(node, ...FLAGS))
      .map((frame) => FLAGS.indexOf(frame))
  expect(flags()).toEqual([0, 0, 0, 0, 0])
  client.receive(ContestFlagsAnswer, {
    camps: new Map([
      [1, 1],
      [5, 2],
    ]),
  })
  expect(flags()).toEqual([1, 0, 2, 0, 0])
})

it.each([
  ['above and left of it', 400, 200, [-1, 1], []],
  ['below it at the upper edge', 400, 380, [-1, -1], []],
  ['to the right at the left edge', 100, 200, [1, 1], []],
  ['below and right in the upper left corner', 100, 380, [1, -1], []],
  [
    'below it if a friend stands above',
    400,
    200,
    [-1, -1],
    [
      { x: 450, y: 10 },
      { x: 300, y: 300 },
    ],
  ],
])('places the board about a monster %s', async (_, x, y, side, people) => {
  client = await TestClient.start()
  const picture = client.show(new NxNode())
  picture.setContentSize(500, 400)
  const mark = picture.addChild(new NxNode())
  mark.setPosition(x, y)
  const tips = picture.addChild(new CityMapMonsterTips())
  tips.pointAt(mark, picture, people)
  expect([Math.sign(tips.x + tips.width / 2 - x), Math.sign(tips.y + tips.height / 2 - y)]).toEqual(side)
})
