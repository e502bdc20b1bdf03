import { beforeEach, describe, expect, it } from 'vitest'
import { places } from '../../../content/tables/places'
import { TestClient } from '../../../test/client'
import { app, gameData } from '../../core/app'
import { MS, SECONDS } from '../../core/utils/times'
import type { BossTemplateInfo } from '../../data/tables/BossTemplateInfo'
import { COPYTYPE } from '../../data/types/CopyType'
import { MODULETYPE } from '../../data/types/ModuleType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import {
  BossAttentAnswer,
  BossAttentRequest,
  BossDropsAnswer,
  BossDropsRequest,
  BossStatusAnswer,
  BossTireAnswer,
} from '../../net/boss/bossMessages'
import { CopyEnterRequest } from '../../net/copy/copyMessages'
import { FlyToMapRequest } from '../../net/scene/mapMessages'
import { ItemGrid } from '../../ui/grids/ItemGrid'
import { BossItemView } from './BossItemView'

const { bossDrop, bossHome, bossWorld, bossXWJD } = PANELTABTYPE
const TICKET = 240_301

let client: TestClient
beforeEach(async () => {
  client = await TestClient.onMap(places.town, { level: 150, vipLevel: 9 })
})

const open = (...data: number[]) => client.open(MODULETYPE.boss, ...data)
const kindOf = (tab: number) => ({ [bossWorld]: 1, [bossXWJD]: 2, [bossHome]: 3 })[tab] ?? 0
const bossesOf = (tab: number) => gameData.templates.bossTemplateList.getBossesByType(kindOf(tab))
const bossAt = (tab: number, index = 0) => bossesOf(tab)[index] as BossTemplateInfo
const nameOf = (boss: BossTemplateInfo) => {
  const { name, level } = boss.getMonsterTemplate() ?? {}
  return `${name} Lv.${level}`
}
const rows = () => client.nodes.filter((node) => node instanceof BossItemView).length
const flights = () => client.sent(FlyToMapRequest).map(({ mapId }) => mapId)
/** Changes the entry conditions of the map where the tab's bosses live. */
const limit = (
  tab: number,
  limits: Partial<{ minLevel: number; maxLevel: number; needVipLvl: number; costYB: number; freeVipLvl: number }>,
) => Object.assign(gameData.templates.mapTemplateList.getMapTemplate(bossAt(tab).mapID)?.limits ?? {}, limits)

describe('the way to a boss', () => {
  const go = () => client.tapText('立即前往')

  it('needs no flight if the player is on its map', async () => {
    const boss = bossAt(bossWorld, 1)
    await client.enterMap(boss.mapID)
    open(bossWorld, boss.bossID)
    go()
    expect([client.sees('首 领'), flights()]).toEqual([[], []])
    expect(gameData.selfPlayerInfo.actionPath?.target).toEqual(boss.getMonsterTemplate()?.targetPos)
  })

  it('leads to its map and into the fight', () => {
    open()
    go()
    expect([client.sees('首 领'), flights()]).toEqual([[], [bossAt(bossWorld).mapID]])
  })

  it('leads from a reminder through the tickets into the void realm', () => {
    app.eventBus.announce(gameData.eventTypes.showBossRemindPanel, bossAt(bossXWJD, 1))
    client.tick(2)
    go()
    client.tick(5)
    expect(client.sees('首 领', nameOf(bossAt(bossXWJD, 1)))).toHaveLength(2)
    go()
    expect(client.sees('挑战试剑隐地')).toHaveLength(1)
  })

  it.each([
    ['too low', { minLevel: 160, maxLevel: 200 }, '该地图需要等级160级~200级才可进入！'],
    ['too high', { minLevel: 1, maxLevel: 100 }, '该地图需要等级1级~100级才可进入！'],
    ['no VIP', { needVipLvl: 10 }, '该地图需要Vip10才可进入！'],
  ])('is refused: %s', (_, limits, refusal) => {
    open(bossHome)
    limit(bossHome, { needVipLvl: 0, ...limits })
    expect(client.textsAfter(go, refusal, '首 领')).toHaveLength(2)
    expect(flights()).toEqual([])
  })

  it.each([
    ['bound ingots', { bindYb: 100, yb: 0 }, 1],
    ['ingots', { bindYb: 0, yb: 100 }, 1],
    ['neither', { bindYb: 99, yb: 99 }, 0],
  ])('lets VIP players below the free level pay with %s', (_, money, count) => {
    limit(bossHome, { needVipLvl: 2, freeVipLvl: 10, costYB: 100 })
    Object.assign(gameData.selfPlayerInfo.moneyInfo, money)
    open(bossHome)
    go()
    expect(flights()).toEqual([])
    client.tapNamed('btn1')
    expect([flights().length, client.sees('您的元宝不足\n\n是否充值?').length]).toEqual([count, 1 - count])
  })

  it.each([
    ['enough tickets', 1, 0, 1],
    ['ingots for the missing one', 0, 1, 1],
    ['neither', 0, 0.99, 0],
  ])('leads through the ticket popup into the void realm with %s', (_, tickets, share, count) => {
    const { price = 0 } = gameData.templates.shopTemplateList.getShopTab4Item(TICKET) ?? {}
    Object.assign(gameData.selfPlayerInfo.moneyInfo, { bindYb: 0, yb: Math.floor(price * share) })
    if (tickets) client.give(TICKET, { count: tickets })
    open(bossXWJD)
    go()
    expect(client.sees('挑战试剑隐地', `可消耗${price}绑元或者元宝进入`)).toHaveLength(tickets ? 1 : 2)
    client.tapText('确 定')
    const entry = { copyId: COPYTYPE.COPY_XWJD, mission: 1 }
    expect(client.sent(CopyEnterRequest)).toEqual(count ? [expect.objectContaining(entry)] : [])
    expect(client.sees('您的元宝不足\n\n是否充值?')).toHaveLength(1 - count)
  })

  it('says that the void realm cannot be entered from here, instead of its price', async () => {
    await client.enterMap(bossAt(bossWorld).mapID)
    open(bossXWJD)
    expect(client.textsAfter(go, '当前地图不允许进入副本！', '挑战试剑隐地')).toEqual(['当前地图不允许进入副本！'])
  })
})

describe('a list of bosses', () => {
  const comeIn = (boss: BossTemplateInfo, seconds: number) => {
    const refreshTime = seconds && gameData.serverTime.getServerTimeSec() + seconds
    client.receive(BossStatusAnswer, { bosses: [{ bossId: boss.bossID, refreshTime, kills: [] }] })
  }

  it('shows when each boss returns and whether the player follows it', () => {
    open()
    const boss = bossAt(bossWorld)
    expect(client.sees('已刷新', nameOf(boss))).toHaveLength(2)
    comeIn(boss, 2 * SECONDS.day)
    expect(client.sees('2天')).toHaveLength(1)
    comeIn(boss, 65)
    // The second may change at any time.
    expect(client.sees('00:01:05', '00:01:04')).toHaveLength(1)
    client.tapNamed('CheckBox_attent')
    expect(client.sent(BossAttentRequest)).toEqual([expect.objectContaining({ bossId: boss.bossID, isFollowed: true })])
    const marks = () => client.nodes.filter(({ name }) => name === 'attent').length
    expect(marks()).toBe(0)
    // The player looks at another boss before the answer arrives.
    open(bossWorld, bossAt(bossWorld, 1).bossID)
    open(bossWorld, boss.bossID)
    client.receive(BossAttentAnswer, { bossIds: [boss.bossID] })
    expect(marks()).toBe(1)
    client.tapNamed('CheckBox_attent')
    expect(client.sent(BossAttentRequest).map(({ isFollowed }) => isFollowed)).toEqual([true, false])
  })

  it("grows with the player's level and keeps the selection", () => {
    limit(bossWorld, { minLevel: 160 })
    open()
    expect(rows()).toBe(0)
    client.tapText('立即前往')
    client.tapNamed('Button_killRecord', 'CheckBox_attent')
    expect([flights(), client.sent(BossAttentRequest), client.sees('击杀记录')]).toEqual([[], [], []])
    gameData.selfPlayerInfo.setLevel(160)
    client.tick()
    expect(rows()).toBe(bossesOf(bossWorld).length)
    const second = bossAt(bossWorld, 1)
    open(bossWorld, second.bossID)
    gameData.selfPlayerInfo.setLevel(161)
    client.tapNamed('CheckBox_attent')
    expect(client.sent(BossAttentRequest).map(({ bossId }) => bossId)).toEqual([second.bossID])
  })

  it('shows one floor at a time at home', () => {
    const upper = bossesOf(bossHome).findLast(({ mapID }) => mapID !== bossAt(bossHome).mapID) as BossTemplateInfo
    open(bossHome)
    expect(client.sees(nameOf(bossAt(bossHome)), nameOf(upper))).toEqual([nameOf(bossAt(bossHome))])
    client.tapText('二层')
    expect(client.sees(nameOf(bossAt(bossHome)), nameOf(upper))).toEqual([nameOf(upper)])
    client.tapText('一层')
    open(bossHome, upper.bossID)
    expect(client.sees(nameOf(upper))).toHaveLength(1)
  })

  it('shows the conditions of a floor, which follow the VIP level', () => {
    limit(bossHome, { needVipLvl: 10, freeVipLvl: 10 })
    open(bossHome)
    const { selfPlayerInfo } = gameData
    const notes = [9, 10].map((level) => {
      selfPlayerInfo.setVipLevel(level)
      return client.textOf('Label_help')
    })
    expect(notes).toEqual(['该地图需要Vip10才可进入！', ''])
  })
})

it.each([
  [bossWorld, 3, 0, '您的疲劳值已满，无法对该boss造成伤害'],
  [bossHome, 3, 0, ''],
  [bossWorld, 0, 100, '您的等级过高，击杀无掉落'],
  [bossXWJD, 3, 100, ''],
])(
  'page %i warns players who cannot win anything: %i world bosses today, %i levels above',
  (tab, count, above, note) => {
    client.receive(BossTireAnswer, { count })
    gameData.selfPlayerInfo.level = Math.max(150, (bossAt(tab).getMonsterTemplate()?.level ?? 0) + above)
    if (!above) Object.assign(bossAt(tab).getMonsterTemplate() ?? {}, { level: 100 })
    open(tab)
    expect(client.textOf('Label_note')).toBe(note)
  },
)

it('warns the player as soon as he has killed enough world bosses', () => {
  gameData.selfPlayerInfo.level = bossAt(bossWorld).getMonsterTemplate()?.level ?? 0
  open()
  for (const count of [3, 0]) {
    client.receive(BossTireAnswer, { count })
    expect(client.textOf('Label_note')).toBe(count ? '您的疲劳值已满，无法对该boss造成伤害' : '')
  }
})

it('the list of kills opens over the window and closes with it', () => {
  const time = Date.UTC(2026, 2, 7, 5, 4, 9) / MS.second
  const kills = Array.from({ length: 10 }, (_, i) => ({ roleId: i, roleName: `[0xffffff]${i}`, time: time + i }))
  client.receive(BossStatusAnswer, { bosses: [{ bossId: bossAt(bossWorld).bossID, refreshTime: 0, kills }] })
  open()
  const isOpen = () => client.sees('击杀记录').length
  client.tapNamed('Button_killRecord')
  const lines = client.texts.filter((text) => text.startsWith('13:04:'))
  expect([lines.length, lines[0]?.includes('[')]).toEqual([7, true])
  // The cells of the window below must not react.
  client.tapAt(client.named('records').toWorld(265, -137))
  expect(app.layerManager.topPanel?.constructor.name).toBe('BossKillRecordPanel')
  client.tapNamed('Button_killRecord')
  expect(isOpen()).toBe(0)
  client.tapNamed('Button_killRecord')
  expect(isOpen()).toBe(1)
  app.layerManager.removePanelById(PANELTABTYPE.bossModule)
  expect(isOpen()).toBe(0)
})

it('shows equipment for the own career only', () => {
  gameData.selfPlayerInfo.career = 3
  open()
  client.tick(5)
  const grids = client.nodes.filter((node) => node instanceof ItemGrid)
  const careers = grids.map((grid) => grid.getItemInfo()?.template?.career)
  expect(new Set(careers)).toEqual(new Set([3, 0]))
})

it('lists drops with their owners, and removes the links together with the rows', () => {
  const { bossID, dropItems, mapID } = bossAt(bossWorld)
  const [item] = dropItems
  const date = Date.UTC(2026, 4, 7, 5, 4, 9) / MS.second
  const drop = {
    roleId: 5,
    serverId: 1,
    mapID,
    bossID,
    templateId: item?.templateId ?? 0,
    rollProperties: [],
    count: 1,
  }
  const answer = (...names: string[]) =>
    client.receive(BossDropsAnswer, {
      drops: names.map((roleName, i) => ({ ...drop, date, roleName, isRare: i === 0 })),
    })
  open(bossDrop)
  expect(client.sent(BossDropsRequest)).toHaveLength(1)
  answer('慕$白}', '沈青梧')
  client.tick(5)
  const boss = bossAt(bossWorld).getMonsterTemplate()?.name
  const map = gameData.templates.mapTemplateList.getMapTemplate(mapID)?.name
  const line = (name: string) => `${name}在${map}和${boss}大战三百回合，获得[${item?.getName()}]`
  expect(client.sees('05-07 13:04:09', line('慕白'), line('沈青梧'))).toHaveLength(3)
  const rare = () => client.nodes.filter(({ name }) => name === 'ImageView_toTop').length
  const links = () => [1001, 1002].filter((index) => gameData.clickInfo.getInfo(index)).length
  expect([rare(), links()]).toEqual([1, 2])
  answer()
  client.tick(5)
  expect([rare(), links(), client.sees(line('慕白')).length]).toEqual([0, 0, 0])
})
