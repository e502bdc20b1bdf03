import { beforeEach, describe, expect, it } from 'vitest'
import { places } from '../../../content/tables/places'
import { TestClient } from '../../../test/client'
import { app, gameData } from '../../core/app'
import { getPointDistance } from '../../core/utils/points'
import { row } from '../../data/tables/templateFile'
import { CATEGORYTYPE } from '../../data/types/CategoryType'
import { COLORTYPE } from '../../data/types/ColorType'
import { FIGURETYPE } from '../../data/types/FigureType'
import {
  CollectsAnswer,
  DropOwnerAnswer,
  DropsEnterAnswer,
  DropsLeaveAnswer,
  SceneCollectRecord,
  SceneDropRecord,
} from '../../net/scene/thingMessages'
import { TaskGroupsRemoveAnswer, TaskListAnswer } from '../../net/task/taskMessages'
import type { EngineNode, Point } from '../../platform/engine/EngineNode'
import type { SceneModule } from '../SceneModule'
import { nameColor } from './nameColor'
import type { SceneObjectView } from './SceneObjectView'

const SELF = 1
const OTHER = 2

let client: TestClient
let scene: SceneModule
let own: Readonly<Point>
async function enter(mapId: number, place?: Point) {
  client = await TestClient.onMap(mapId, { roleId: SELF }, place)
  scene = client.sceneModule
  own = scene.sceneInfo.roleList.selfRole?.scenePos ?? { x: 0, y: 0 }
}

const viewsOf = (controller: object): SceneObjectView[] => [...Reflect.get(controller, 'views').values()]
const shownIn = (layer: EngineNode) => layer.children.filter(({ visible }) => visible).length

it('a gate is loaded when the own role comes near', async () => {
  await enter(places.bamboo, { x: 0, y: 0 })
  const { reads } = client.platform.files
  const [gate] = gameData.templates.gateTemplateList.getGateListByMapId(places.bamboo) ?? []
  const isLoaded = () => reads.includes('res/imgs/figures/effectgate.png')
  await client.load(60)
  expect(isLoaded()).toBe(false)
  scene.sceneInfo.roleList.selfRole?.setScenePos(gate?.pos ?? own)
  await client.load(60)
  expect(isLoaded()).toBe(true)
})

describe('a drop', () => {
  beforeEach(() => enter(places.town))
  const items = () => [...gameData.templates.itemTemplateList.records.values()]
  const drop = (templateId: number, ownerId = SELF) => {
    const { x, y } = own
    client.receive(DropsEnterAnswer, {
      drops: [row(SceneDropRecord, { dropId: 5, templateId, x: x + 100, y: y + 50, ownerId })],
    })
    client.tick(4)
    const [view] = viewsOf(scene.dropController)
    if (!view) throw new Error('The drop has no view')
    return view
  }
  const figureOf = (view: SceneObjectView) => Reflect.get(view, 'figure')

  it.each([
    ['copper', CATEGORYTYPE.TONGQIAN, FIGURETYPE.DROP_COIN],
    ['ingots', CATEGORYTYPE.YUANBAO, FIGURETYPE.DROP_YB],
    ['a weapon', CATEGORYTYPE.WUQI, FIGURETYPE.DROP_EQUIP],
    ['a mount’s saddle', CATEGORYTYPE.HORSE_SHOUAN, FIGURETYPE.DROP_EQUIP],
    ['anything else', CATEGORYTYPE.GOODSBOX, FIGURETYPE.DROP_ITEM],
  ])('has the figure of %s', (_, category, figureId) => {
    const item = items().find((item) => item.category === category)
    const view = drop(item?.templateId ?? 0)
    expect(figureOf(view).getInfo().parts[0].template.id).toBe(figureId)
    expect(client.texts).toContain(item?.name)
  })

  it('shows each kind of equipment with its own picture', () => {
    const pieces = items().filter(({ category }) => CATEGORYTYPE.isTotalEquip(category))
    const kinds = new Map(pieces.map((piece) => [`${piece.category} ${piece.career}`, piece]))
    const pictures = [...kinds.values()].map(({ templateId }) => {
      const view = drop(templateId)
      const look = figureOf(view).getInfo()
      client.receive(DropsLeaveAnswer, { dropIds: [5] })
      return `${look.getActionTemplateByType(look.getActionType()).frameNumbers}`
    })
    expect(new Set(pictures).size).toBe(kinds.size)
  })

  it('leaps up, falls and shows its value; it cannot be taken before', () => {
    const valuable = items().find(({ quality, dropEffectId }) => quality === 5 && dropEffectId > 0)
    const layer = app.layerManager.figureLayer
    const before = layer.children.length
    const view = drop(valuable?.templateId ?? 0)
    const canTake = () => !!scene.sceneInfo.dropList.getNearlyCanPickup()
    const heights: number[] = []
    const effects: number[] = []
    while (!canTake()) {
      heights.push(view.getScenePos().y - figureOf(view).getPosY())
      effects.push(layer.children.length - before)
      client.tick()
    }
    expect([Math.max(...heights), heights.at(-1), effects.at(-1)]).toEqual([171, 18, 1])
    expect([figureOf(view).getPosY(), figureOf(view).getRotate(), figureOf(view).getScaleX()]).toEqual([
      own.y + 50,
      0,
      1.6,
    ])
    expect(layer.children.length - before).toBe(2)
  })

  it('cannot be taken with a full bag, and a tap on it says so', () => {
    drop(items().at(-1)?.templateId ?? 0)
    client.tapMap({ x: own.x + 100, y: own.y + 40 })
    expect(client.texts).toContain('背包空间不足')
  })

  it('of another player is hidden with its glow until anybody may take it', () => {
    const before = shownIn(app.layerManager.figureLayer)
    const valuable = items().find(({ dropEffectId }) => dropEffectId > 0)
    drop(valuable?.templateId ?? 0, OTHER)
    client.tick(60)
    expect(shownIn(app.layerManager.figureLayer)).toBe(before)
    expect(client.texts).not.toContain(valuable?.name)
    client.receive(DropOwnerAnswer, { dropId: 5, ownerId: 0 })
    client.tick()
    expect(shownIn(app.layerManager.figureLayer)).toBe(before + 2)
    expect(client.texts).toContain(valuable?.name)
  })
})

describe('a collectable object', () => {
  const HERB = 800001
  const CHEST = 800004
  beforeEach(() => enter(places.bamboo))
  const grow = (values: Partial<SceneCollectRecord> = {}) => {
    const { x, y } = own
    const point = row(SceneCollectRecord, { templateId: HERB, x: x + 120, y, ...values }) as SceneCollectRecord
    client.receive(CollectsAnswer, { collects: [{ collectId: 1_000_001, point }] })
    client.tick(3)
    return viewsOf(scene.collectController)[0]
  }

  it('has a green name, and a tap walks there', () => {
    const herb = grow()
    const name = client.nodes.find((node) => Reflect.get(node, 'text') === '止血草')
    expect(name?.color).toBe(nameColor(COLORTYPE.green))
    client.tapMap({ x: own.x + 120, y: own.y - 20 })
    expect([herb?.isInView(), scene.sceneInfo.roleList.selfRole?.isMoving]).toEqual([true, true])
  })
  it('cannot be tapped without a figure', () => {
    const template = gameData.templates.collectTemplateList.getCollectById(HERB)
    Object.assign(template ?? {}, { res: '' })
    const herb = grow()
    expect([herb?.getContentSize(), client.texts.includes('止血草')]).toEqual([{ width: 0, height: 0 }, true])
  })
  it('of a task appears and disappears with that task', () => {
    const chest = grow({ templateId: CHEST })
    const taskId = gameData.templates.collectTemplateList.getCollectById(CHEST)?.taskId ?? 0
    const groupId = gameData.templates.taskTemplateList.getTask(taskId)?.groupId ?? 0
    const seen = [chest?.isInView()]
    const stage = { isNewAccept: true, progress: [0] }
    client.receive(TaskListAnswer, { tasks: [{ groupId, taskId, leftHuanNum: 0, stage }] })
    seen.push(chest?.isInView())
    client.receive(TaskGroupsRemoveAnswer, { groups: [{ groupId, taskId }] })
    seen.push(chest?.isInView())
    expect(seen).toEqual([false, true, false])
  })
  it.each([
    [0, true],
    [SELF, true],
    [OTHER, false],
  ])('that belongs to player %i is visible: %s', (warState, isThere) => {
    expect(!!grow({ warState })).toBe(isThere)
    client.receive(CollectsAnswer, { collects: [{ collectId: 1_000_001, point: undefined }] })
    expect(viewsOf(scene.collectController)).toEqual([])
  })
})

it('shows gates and decorations while the own role is near', async () => {
  await enter(places.bamboo)
  const { gateTemplateList, mapEffectTemplateList } = gameData.templates
  const all = [
    ...(gateTemplateList.getGateListByMapId(places.bamboo) ?? []).map(({ pos }) => pos),
    ...mapEffectTemplateList.getEffectsByMap(places.bamboo),
  ]
  const seen = () => shownIn(app.layerManager.floorEffectLayer)
  const sight = Math.hypot(gameData.viewWidth, gameData.viewHeight)
  for (const { x, y } of all) {
    scene.sceneInfo.roleList.selfRole?.setScenePos({ x: x + 5, y })
    client.tick(10)
    expect(seen()).toBe(all.filter((place) => getPointDistance(place, own) <= sight).length)
  }
  await client.enterMap(places.bamboo, own)
  expect(seen()).toBeGreaterThan(0)
  app.resetGameState()
  expect(seen()).toBe(0)
})
