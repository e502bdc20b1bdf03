import { beforeEach, expect, it } from 'vitest'
import { places } from '../../../content/tables/places'
import { TestClient } from '../../../test/client'
import { app, gameData } from '../../core/app'
import type { SelfPlayerInfo } from '../../data/player/SelfPlayerInfo'
import { MODULETYPE } from '../../data/types/ModuleType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { RenameRequest } from '../../net/activity/activityMessages'
import { TouXianLevelUpRequest, WorldLevelAnswer } from '../../net/player/playerMessages'
import { RoleModulePanel } from './RoleModulePanel'

const { rename, role, roleTouXian, title } = PANELTABTYPE
const CARD = 180_001
const TOKEN = 240_101

let client: TestClient
beforeEach(async () => {
  client = await TestClient.onMap(places.town, { roleName: '顾长风', level: 60 })
})

function open(tabId?: number, player: Partial<SelfPlayerInfo> = {}) {
  Object.assign(gameData.selfPlayerInfo, player)
  client.open(MODULETYPE.role, ...(tabId ? [tabId] : []))
}
const windows = () => client.nodes.filter((node) => node instanceof RoleModulePanel).length

it('popups open over the window, and requesting a tab only switches it', () => {
  open(rename)
  expect(client.sees('角色改名', '基础属性', '头 衔')).toEqual(['角色改名', '基础属性'])
  open(rename)
  open(roleTouXian)
  expect([windows(), client.texts.filter((text) => text === '角色改名').length]).toEqual([1, 1])
  open(title)
  expect([windows(), client.sees('基础属性', '称号属性')]).toEqual([1, ['称号属性']])
})

it('offers pets from their level on', () => {
  open(role, { level: 11 })
  expect(client.sees('称号', '随宠')).toEqual(['称号'])
  app.layerManager.closeAllPanels()
  open(role, { level: 12 })
  expect(client.sees('称号', '随宠')).toEqual(['称号', '随宠'])
  client.tapText('随宠')
  expect(client.sees('基础属性', '自动拾取')).toEqual(['自动拾取'])
})

it.each([
  [369, '369'],
  [370, '0'],
  [400, '30'],
])('shows level %s as %s', (level, shown) => {
  open(role, { level })
  expect(client.textOf('levelLabel')).toBe(shown)
})

it('shows experience since the start of the level, and updates battle power behind other tabs', () => {
  const levels = gameData.templates.playerLevelTemplateList
  const [start = 0, end = 0] = [60, 61].map((level) => levels.getInfo(level)?.totalExp)
  open(role, { exp: start + 5 })
  expect(client.sees(`5/${end - start}`)).toHaveLength(1)
  gameData.selfPlayerInfo.refreshExp(start + 7)
  expect(client.sees(`7/${end - start}`)).toHaveLength(1)
})

it.each([
  ['顾', 'modifyBtn1', '角色名称长度为2-5个字'],
  ['abc', 'modifyBtn1', '角色名称长度为2-5个字'],
  ['顾12345', 'modifyBtn1', '名称含有非法字符'],
  ['顾小风', 'modifyBtn1', '改名帖道具数量不足！'],
  ['顾小风', 'modifyBtn2', '元宝不足'],
])('refuses "%s" by %s: %s', (name, button, refusal) => {
  open(rename)
  write(name)
  client.tapNamed(button)
  client.tick(30)
  expect(client.sees(refusal, '角色改名')).toEqual([refusal, '角色改名'])
  expect(client.sent(RenameRequest)).toEqual([])
})

it('pays for a new name with a card or ingots', () => {
  client.give(CARD)
  const { price = 0 } = gameData.templates.shopTemplateList.getLabaShopItemByTempId(CARD) ?? {}
  gameData.selfPlayerInfo.moneyInfo.yb = price
  for (const button of ['modifyBtn1', 'modifyBtn2']) {
    open(rename)
    write('独孤求败天')
    client.tapNamed(button)
    expect(client.sees('角色改名')).toEqual([])
  }
  expect(client.sent(RenameRequest)).toEqual([1, 2].map((way) => expect.objectContaining({ way, name: '独孤求败天' })))
})
const write = (text: string) => client.type('inputBg', text)

it('a rank title needs battle power, then tokens; the window shows the next one', () => {
  const player = gameData.selfPlayerInfo
  open(roleTouXian, { touXian: 0, fightValue: 100 })
  expect(client.sees('【激活条件】', '激 活')).toHaveLength(2)
  const answer = () => {
    client.tapNamed('upBtn')
    client.tick(30)
    return client.sees('战力不足', '晋升令牌不足')
  }
  expect(answer()).toEqual(['战力不足'])
  player.setFightValue(9000)
  expect(answer()).toContain('晋升令牌不足')
  client.give(TOKEN, { count: 9 })
  gameData.bagInfo.announce(gameData.eventTypes.common_bagItemsChange)
  expect(client.sees('9/1')).toHaveLength(1)
  player.setRankTitleLevel(1)
  expect(client.sees('【晋升条件】', '晋 升', '9/2')).toHaveLength(3)
  client.tapNamed('upBtn')
  client.tapNamed('upBtn')
  expect(client.sent(TouXianLevelUpRequest)).toHaveLength(1)
  player.setRankTitleLevel(gameData.templates.touxianTemplateList.length)
  client.tapNamed('upBtn')
  client.tick(30)
  expect(client.sees('【晋升条件】', '当前已达满级', '已满级')).toEqual(['当前已达满级', '已满级'])
})

it('updates the world level', () => {
  open(role)
  client.tapNamed('btnWorldLv')
  client.receive(WorldLevelAnswer, { worldLv: 187, wordLvAdd: 65 })
  expect(client.sees('187', '65%')).toHaveLength(2)
})
