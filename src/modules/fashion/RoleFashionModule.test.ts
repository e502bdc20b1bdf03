import { beforeEach, expect, it, vi } from 'vitest'
import { places } from '../../../content/tables/places'
import { TestClient } from '../../../test/client'
import { app, gameData } from '../../core/app'
import { PropertyValueInfo } from '../../data/items/PropertyValueInfo'
import { CAREERSEXTYPE } from '../../data/types/CareerSexType'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import { MODULETYPE } from '../../data/types/ModuleType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import {
  ClosetResolveRequest,
  ClosetsAnswer,
  ClosetUpgradeRequest,
  FashionActivateRequest,
  FashionsAnswer,
  FashionUpdateAnswer,
  FashionWearAnswer,
  FashionWearRequest,
} from '../../net/fashion/fashionMessages'
import { ItemGrid } from '../../ui/grids/ItemGrid'
import { RoleModulePanel } from '../role/RoleModulePanel'
import { RoleFashionModulePanel } from './RoleFashionModulePanel'

const type = COMMONSTATICTYPE.style_Fashion
const RAIN = 160_111
const SNOW = 160_121
const TOKEN = 200_000
const WINDOW_FIGURES = 1_000_000

let client: TestClient
beforeEach(async () => {
  client = await TestClient.onMap(places.town, { level: 200 })
})

const star = (templateId: number, star: number) => ({ templateId, star, endTime: 0 })
const own = (...fashionItems: ReturnType<typeof star>[]) =>
  client.receive(FashionsAnswer, { types: [{ type, wornFashionId: fashionItems[0]?.templateId ?? 0, fashionItems }] })
const open = () => client.open(MODULETYPE.fashion, PANELTABTYPE.fashion)

it('activates a look, raises it once for two taps, and wears it', () => {
  own(star(RAIN, 1))
  client.give(SNOW + TOKEN, { count: 3 })
  open()
  client.tapText('激 活', '激 活')
  expect(client.sent(FashionActivateRequest)).toEqual([{ type, templateId: SNOW }])
  client.receive(FashionUpdateAnswer, { type, item: star(SNOW, 0) })
  client.tick()
  client.tapText('升 星')
  expect(client.sent(FashionActivateRequest)).toHaveLength(2)
  client.tapText('穿 戴')
  expect(client.sent(FashionWearRequest)).toMatchObject([{ type, templateId: SNOW }])
  client.receive(FashionWearAnswer, { type, templateId: SNOW })
  expect(client.sees('已穿戴')).toHaveLength(1)
})

it('fills the closet with spare materials and raises it when it is full', () => {
  own(star(RAIN, 5), star(SNOW, 5))
  const left = client.give(SNOW + TOKEN, { count: 4 })
  const worth = (left.template?.smelterExp ?? 0) * 4
  const closet = (exp: number, level: number) => client.receive(ClosetsAnswer, { closets: [{ type, exp, level }] })
  closet(0, 0)
  open()
  client.tapText('时装等级', '分 解')
  client.tick(10)
  const cell = client.nodes.find((node) => node instanceof ItemGrid && node.getItemInfo() === left)
  if (cell) client.tap(cell)
  // Loot must not change the selection, even if it is listed before it.
  client.give(RAIN + TOKEN)
  gameData.bagInfo.announce(gameData.eventTypes.common_bagItemsChange)
  expect([worth > 0, client.textOf('label2')]).toEqual([true, `${worth}`])
  client.tapNamed('btn0')
  expect(client.sent(ClosetResolveRequest)).toEqual([{ type, itemIds: [left.id] }])
  client.tapNamed('closeBtn')
  closet(120, 0)
  client.tapText('升 级', '升 级')
  expect(client.sent(ClosetUpgradeRequest)).toEqual([{ type }])
  closet(120, 1)
  expect(client.sees('时装等级 Lv.1', '20/200')).toHaveLength(2)
})

it('shows a full bar at the highest level of the closet', () => {
  const rows = gameData.templates.fashionClosetTemplateList
  let level = 0
  while (rows.getInfoByLevelAndType(level + 1, type)) level++
  const exp = (rows.getInfoByLevelAndType(level, type)?.exp ?? 0) + 70
  client.receive(ClosetsAnswer, { closets: [{ type, exp, level }] })
  open()
  client.tapText('时装等级')
  expect(client.sees('满 级', '70/70')).toHaveLength(2)
})

it('lists the attributes of the next stars, but only counts the present ones', () => {
  own(star(RAIN, 1))
  const [LIFE, HIT] = [1, 7]
  const rowOf = (star: number) => gameData.templates.fashionUpTemplateList.getItem(RAIN, star)?.attr ?? []
  const life = rowOf(1).find(({ id }) => id === LIFE)?.value
  ;(rowOf(2) as PropertyValueInfo[]).push(Object.assign(new PropertyValueInfo(), { id: HIT, value: 70 }))
  open()
  client.tapText('时装等级')
  const name = `${gameData.templates.propertyTemplateList.getProperty(HIT)?.name}：`
  expect(client.sees(`${life}`, name, '70')).toEqual([`${life}`, name])
})

it('raises a look even if the table has no stars for it', () => {
  own(star(RAIN, 0))
  const rows = gameData.templates.fashionUpTemplateList.getFashionInfo(RAIN)
  if (rows) rows.maxLevel = 0
  client.give(RAIN + TOKEN)
  open()
  client.tapText('升 星')
  expect(client.sent(FashionActivateRequest)).toEqual([{ type, templateId: RAIN }])
})

it('shows the role in the clothes of its career if it has no others', () => {
  open()
  const create = vi.spyOn(app.effectFactory, 'create')
  client.tapText('时装等级')
  expect(create.mock.lastCall?.[0]).toBe(WINDOW_FIGURES + CAREERSEXTYPE.getDefaulFigureId(1, type))
})

it('returns to the role when it closes', () => {
  open()
  client.tapNamed('closeBtn')
  const isOpen = (Panel: typeof RoleModulePanel | typeof RoleFashionModulePanel) =>
    client.nodes.some((node) => node instanceof Panel)
  expect([isOpen(RoleFashionModulePanel), isOpen(RoleModulePanel)]).toEqual([false, true])
})
