import { beforeEach, expect, it } from 'vitest'
import { places } from '../../../content/tables/places'
import { newPlayer } from '../../../realm/player/newPlayer'
import { TestClient } from '../../../test/client'
import { gameData } from '../../core/app'
import { RoleInfo } from '../../data/player/RoleInfo'
import { EquipTemplateInfo } from '../../data/tables/EquipTemplateInfo'
import { fillList, row } from '../../data/tables/templateFile'
import { LookAnswer, LookRequest } from '../../net/look/lookMessages'
import { IdentifiedItem } from '../../net/wire/IdentifiedItem'
import { EquipDoll } from '../../ui/grids/EquipDoll'
import { ItemGrid } from '../../ui/grids/ItemGrid'
import { CityKingPanel } from './CityKingPanel'

const [SHOES, TOKEN, CLOAK] = [1, 12, 30]

let client: TestClient
beforeEach(async () => {
  client = await TestClient.onMap(places.town)
  const pieces = [SHOES, TOKEN, CLOAK].map((category) => row(EquipTemplateInfo, { templateId: category, category }))
  fillList(gameData.templates.itemTemplateList, pieces)
})

it('shows a player with his equipment when the server has sent it', () => {
  client.receive(LookAnswer, {
    ...row(LookAnswer, { roleId: 2 }),
    role: { ...newPlayer('', 2, '云中鹤', 3), level: 79 },
    equips: [SHOES, TOKEN, CLOAK].map((templateId) => row(IdentifiedItem, { id: templateId, templateId, bagType: 4 })),
  })
  expect(client.texts).toEqual(expect.arrayContaining(['云中鹤', 'Lv.79']))
  const doll = client.nodes.find((node) => node instanceof EquipDoll)
  const slots = doll?.children.filter((node) => node instanceof ItemGrid) ?? []
  expect(slots.map((slot) => slot.getItemInfo()?.id)).toEqual([SHOES, ...Array(10), TOKEN])
  const signs = doll?.children.filter((node) => !(node instanceof ItemGrid) && node.visible)
  expect(signs).toHaveLength(10)
})

it('opens the equipment of the king of the city', () => {
  const king = Object.assign(new RoleInfo(), {
    roleId: 7,
    serverId: 3,
    roleName: '顾长风',
    level: 120,
    fightValue: 98_000,
  })
  new CityKingPanel(king).show()
  expect(client.texts).toEqual(expect.arrayContaining(['顾长风(Lv.120)', '98000']))
  client.tapText('膜 拜', '查 看')
  expect(client.sent(LookRequest)).toMatchObject([{ roleId: 7, serverId: 3 }])
  expect(client.findText('顾长风(Lv.120)')).toBeUndefined()
})
