import { beforeEach, describe, expect, it } from 'vitest'
import { places } from '../../../content/tables/places'
import { TestClient } from '../../../test/client'
import { app, gameData } from '../../core/app'
import { BAGTYPE } from '../../data/bag/BagType'
import type { ItemInfo } from '../../data/items/ItemInfo'
import { CATEGORYTYPE } from '../../data/types/CategoryType'
import { MODULETYPE } from '../../data/types/ModuleType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { PartnerStrengthenRequest } from '../../net/upgrade/upgradeMessages'
import { ItemGrid } from '../../ui/grids/ItemGrid'

const CRYSTAL = 222_101
const [GREEN, BLUE, ORANGE] = [2, 3, 5]

let client: TestClient
beforeEach(async () => {
  client = await TestClient.onMap(places.town, { level: 300 })
})

const piece = (slot: number, quality: number) => (CATEGORYTYPE.PARTNER_MOE + slot) * 1000 + quality
const wear = (id: number, slot: number, values: Partial<ItemInfo> = {}) =>
  client.give(piece(slot, BLUE), { id, bagType: BAGTYPE.partnerWorn, ...values })
const carry = (id: number, templateId: number, values: Partial<ItemInfo> = {}) =>
  client.give(templateId, { id, bagType: BAGTYPE.partner, ...values })
const open = () => client.open(MODULETYPE.partner, PANELTABTYPE.partner_strengthen)
const cellOf = (id: number) =>
  client.nodes.findLast((node) => node instanceof ItemGrid && node.getItemInfo()?.id === id) as ItemGrid
const sent = () =>
  client.sent(PartnerStrengthenRequest).map(({ itemId, isBreakthrough, materials }) => ({
    itemId,
    isBreakthrough,
    materials: materials.map(({ id, count }) => [id, count]),
  }))
const bagChanges = () => {
  gameData.bagInfo.markCountsChanged()
  client.tick(20)
}

describe('strengthening', () => {
  it('selects the weakest piece first, and uses up whole stacks, once', () => {
    wear(1, 0, { qhLevel: 4 })
    wear(2, 3)
    carry(11, CRYSTAL, { count: 5 })
    carry(12, piece(0, GREEN))
    open()
    expect(client.sees('无->凡品1段', '凡品4段')).toHaveLength(2)
    client.tapNamed('strengthenBtn')
    expect(client.sees('请选择材料')).toHaveLength(1)
    for (const id of [11, 12, 12]) client.tap(cellOf(id))
    expect(client.sees('无->凡品2段')).toHaveLength(1)
    client.tapNamed('strengthenBtn', 'strengthenBtn')
    expect(sent()).toEqual([{ itemId: 2, isBreakthrough: false, materials: [[11, 5]] }])
    bagChanges()
    client.tapNamed('strengthenBtn')
    expect(sent()).toHaveLength(1)
  })

  it('selects materials by rules and remembers the last rule', () => {
    wear(1, 0, { starCount: 1 })
    carry(11, CRYSTAL, { count: 2 })
    carry(12, piece(0, GREEN))
    carry(13, piece(1, GREEN))
    carry(14, piece(0, ORANGE))
    open()
    const marked = () => [11, 12, 13, 14].filter((id) => cellOf(id).getSelectState())
    const rules = [0, 1, 2, 3].map((i) => {
      client.tapNamed(`checkBox${i}`)
      return marked()
    })
    expect(rules).toEqual([[12], [11], [12, 13], [11, 12, 13]])
    app.layerManager.closeAllPanels()
    client.seconds(1)
    open()
    expect(marked()).toEqual([11, 12, 13])
    client.tapNamed('checkBox3')
    expect(marked()).toEqual([])
  })

  it('asks for confirmation before it uses up something precious', () => {
    wear(1, 0)
    carry(11, piece(0, ORANGE))
    open()
    client.tap(cellOf(11))
    client.tapNamed('strengthenBtn')
    expect(sent()).toEqual([])
    carry(12, piece(1, GREEN))
    bagChanges()
    client.tapText('继续强化')
    expect(sent()).toHaveLength(1)
  })

  it('keeps the selection when auto-fight brings loot', () => {
    wear(1, 0)
    carry(11, piece(0, GREEN))
    open()
    client.tap(cellOf(11))
    carry(12, piece(1, GREEN))
    bagChanges()
    client.tapNamed('strengthenBtn')
    expect(sent()).toMatchObject([{ materials: [[11, 1]] }])
  })

  it('needs a worn piece', () => {
    carry(11, piece(0, GREEN))
    open()
    client.tap(cellOf(11))
    client.tapNamed('strengthenBtn')
    expect([client.sees('请选择强化的装备').length, sent()]).toEqual([1, []])
  })
})

it('uses exactly the required pieces for a breakthrough, whatever was selected before', () => {
  const { allExp = 0 } = gameData.templates.horseStrengthenTemplateList.getPartnerTempInfo(11) ?? {}
  wear(1, 0, { qhLevel: 10, totalProgress: allExp })
  gameData.upgSysTotalInfo.partnerInfo.checkBoxIdx = 2
  carry(11, piece(0, BLUE))
  carry(12, piece(0, BLUE))
  carry(13, piece(0, BLUE), { starCount: 1 })
  carry(14, piece(1, BLUE))
  carry(15, CRYSTAL)
  open()
  expect(client.sees('突 破', '蓝色', '蓝色一星', '凡品10段->精良1段')).toHaveLength(4)
  expect([cellOf(14), cellOf(15)]).toEqual([undefined, undefined])
  client.tap(cellOf(11))
  client.tap(cellOf(12))
  client.tapText('突 破')
  expect(sent()).toEqual([])
  client.tap(cellOf(13))
  // A second tap removes the piece.
  client.tap(cellOf(11))
  client.tapText('突 破')
  expect(sent()).toEqual([])
  client.tap(cellOf(12))
  client.tapText('突 破', '突 破')
  const used = sent().map((request) => ({ ...request, materials: request.materials.map(([id]) => id).sort() }))
  expect(used).toEqual([{ itemId: 1, isBreakthrough: true, materials: [12, 13] }])
})
