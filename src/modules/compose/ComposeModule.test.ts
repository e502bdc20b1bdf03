import { beforeEach, describe, expect, it } from 'vitest'
import { places } from '../../../content/tables/places'
import { TestClient } from '../../../test/client'
import { loseItems, receiveItems } from '../../../test/receiveItems'
import { app, gameData } from '../../core/app'
import type { ItemInfo } from '../../data/items/ItemInfo'
import type { SelfPlayerInfo } from '../../data/player/SelfPlayerInfo'
import { MODULETYPE } from '../../data/types/ModuleType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { ComposeAnswer, ComposeRequest } from '../../net/bag/bagMessages'
import { ComposeModulePanel } from './ComposeModulePanel'

const { composeItem, composeStone, composeSuit, composeItemGroup, composeEquipGroup, composeChangQiang } = PANELTABTYPE
// Types of recipes
const TICKET = 101
const TOKEN = 102
const FLOWERS = 103
const SPEAR = 1_120_531

let client: TestClient
beforeEach(async () => {
  client = await TestClient.onMap(places.town, { level: 400 })
  gameData.selfPlayerInfo.moneyInfo.tb = 12_000
})

function open(tabId?: number, group: number = composeItemGroup, player: Partial<SelfPlayerInfo> = {}) {
  Object.assign(gameData.selfPlayerInfo, player)
  client.open(MODULETYPE.compose, ...(tabId ? [tabId, group] : []))
}

function recipe(type: number) {
  const found = gameData.templates.composeTemplateList.getType(type)?.[0]
  if (!found) throw new Error(`There is no recipe of type ${type}`)
  return found
}
/** Gives the materials for a recipe, this many times. */
function giveNeeds(type: number, times = 1, values: Partial<ItemInfo> = {}) {
  return recipe(type).needItems.map(([templateId = 0, count = 0]) =>
    client.give(templateId, { count: count * times, ...values }),
  )
}
const sent = () => client.sent(ComposeRequest)
const request = (type: number, ...equipIds: number[]) => ({ recipeId: recipe(type).id, equipIds, moreIds: [] })
const answer = (type: number, success = true) => client.receive(ComposeAnswer, { recipeId: recipe(type).id, success })

describe('the window', () => {
  it.each([
    [239, []],
    [240, ['套装材料']],
    [300, ['套装材料', '装备']],
  ])('shows at level %s the tabs that the player can use', (level, late) => {
    open(undefined, 0, { level })
    expect(client.sees('道具合成', '宝石合成', '套装材料', '装备')).toEqual(['道具合成', '宝石合成', ...late])
  })

  it('opens where an item leads, with the stones of the own career', () => {
    open(composeSuit, composeItemGroup, { career: 3 })
    expect(client.sees('道具合成', '弓手套装石', '宗师石')).toHaveLength(3)
    const { triggers = [] } = gameData.templates.itemTemplateList.getItem(250_001) ?? {}
    for (const trigger of triggers) app.triggerDispatcher.handler(trigger)
    client.tick(2)
    expect(client.sees('红宝石', '弓手套装石')).toEqual(['红宝石'])
    expect(client.nodes.filter((node) => node instanceof ComposeModulePanel)).toHaveLength(1)
  })
})

describe('items', () => {
  it('need materials and copper', () => {
    open(composeItem)
    client.tapText('合 成')
    expect(client.sees('材料不足')).toHaveLength(1)
    giveNeeds(TICKET)
    giveNeeds(TOKEN)
    open(composeStone)
    open(composeItem)
    // Tapping twice makes one.
    client.tapText('合 成', '合 成', '进阶令牌')
    gameData.selfPlayerInfo.moneyInfo.tb = 4999
    client.tapText('合 成')
    expect([client.sees('铜币不足'), sent()]).toEqual([['铜币不足'], [request(TICKET)]])
  })

  it('ask for confirmation if they would be bound', () => {
    giveNeeds(TICKET, 1, { isBound: true })
    open(composeItem)
    client.tapText('合 成')
    expect(sent()).toEqual([])
    client.tapNamed('btn1')
    expect(sent()).toEqual([request(TICKET)])
  })

  it('are made one by one, each after the previous answer, until materials run out', () => {
    const [halves] = giveNeeds(TICKET, 3)
    open(composeItem)
    client.tapText('一键合成')
    client.tick(100)
    expect([sent().length, client.sees('停 止')]).toEqual([1, ['停 止']])
    answer(TOKEN)
    client.tick(40)
    expect(sent()).toHaveLength(1)
    answer(TICKET, false)
    client.tick(28)
    expect(sent()).toHaveLength(1)
    client.tick(5)
    expect(sent()).toHaveLength(2)
    if (halves) halves.count = 1
    answer(TICKET)
    client.tick(40)
    expect([sent().length, client.sees('停 止', '一键合成')]).toEqual([2, ['一键合成']])
  })

  it.each([
    ['selecting another recipe', () => client.tapText('鲜花合成')],
    ['opening another tab', () => client.tapText('宝石合成')],
    ['opening another group of tabs', () => client.tapText('装备')],
    ['closing', () => app.layerManager.closeAllPanels()],
  ])('are no longer made after %s', (_, leave) => {
    giveNeeds(TICKET, 9)
    giveNeeds(FLOWERS, 9)
    open(composeItem)
    client.tapText('一键合成')
    client.tick(10)
    leave()
    answer(TICKET)
    client.tick(60)
    expect(sent()).toEqual([request(TICKET)])
  })
})

describe('equipment', () => {
  /** Gives pieces with ids from 1 on. The last one is bound. */
  function givePieces(count: number) {
    const [templateId = 0, starCount = 0] = recipe(SPEAR).needEquips[0] ?? []
    client.give(templateId, { id: 90, starCount: 9 })
    return Array.from({ length: count }, (_, i) =>
      client.give(templateId, { id: count - i, starCount, isBound: i === count - 1 }),
    )
  }
  const rate = () => client.textOf('successPerLabel')
  const openSpear = () => {
    open(composeChangQiang, composeEquipGroup)
    client.tapText('主武器')
  }

  it('uses unbound pieces first, with a better chance for more pieces', () => {
    giveNeeds(SPEAR)
    givePieces(4)
    openSpear()
    client.tapText('合 成')
    expect([rate(), client.sees('材料不足，无法合成').length]).toEqual(['0%', 1])
    client.tapText('一键放入')
    expect(rate()).toBe('80%')
    client.tapNamed('removeIcon4')
    expect(rate()).toBe('50%')
    client.tapText('合 成')
    expect(sent()).toEqual([request(SPEAR, 2, 3, 4)])
    answer(SPEAR)
    expect(rate()).toBe('0%')
  })

  it('uses a chosen piece once and releases it when the player leaves', () => {
    giveNeeds(SPEAR)
    const [first, second] = givePieces(2)
    openSpear()
    client.tapNamed('itemCell2')
    client.tick(5)
    client.tapNamed('nameLabel')
    client.tapNamed('itemCell1')
    client.tick(5)
    client.tapNamed('nameLabel')
    expect([first?.lockType, second?.lockType]).toEqual([1, 1])
    client.tapNamed('itemCell3')
    client.tick(5)
    expect(client.sees('选择装备')).toHaveLength(1)
    client.tapNamed('closeBtn')
    client.tapText('弓手装备')
    expect([first?.lockType, second?.lockType]).toEqual([-1, -1])
  })

  it('does not use pieces that have been sold or put on', () => {
    giveNeeds(SPEAR)
    const [, piece] = givePieces(5)
    openSpear()
    client.tapText('一键放入')
    receiveItems(client, { id: 4, templateId: piece?.templateId ?? 0 })
    expect(rate()).toBe('80%')
    loseItems(client, 2)
    expect(rate()).toBe('50%')
    loseItems(client, 3)
    client.tapText('合 成')
    expect([rate(), sent()]).toEqual(['0%', []])
  })

  it('is chosen by its part; a second tap on the grade leads back', () => {
    open(composeChangQiang, composeEquipGroup)
    client.tapText('头盔')
    expect(client.sees('头盔', '一键放入')).toEqual(['一键放入'])
    client.tapText('五阶装备')
    expect(client.sees('头盔', '一键放入')).toEqual(['头盔'])
    client.tapText('头盔', '六阶装备', '五阶装备')
    expect(client.sees('头盔', '一键放入')).toEqual(['一键放入'])
  })
})
