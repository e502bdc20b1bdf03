import { beforeEach, describe, expect, test, vi } from 'vitest'
import { TestClient } from '../../../test/client'
import { app, gameData } from '../../core/app'
import { BAGTYPE } from '../../data/bag/BagType'
import { ClubJob } from '../../data/club/ClubJob'
import { ClubMemberInfo } from '../../data/club/ClubMemberInfo'
import { FriendItemInfo } from '../../data/friend/FriendItemInfo'
import { ItemInfo } from '../../data/items/ItemInfo'
import type { SelfPlayerInfo } from '../../data/player/SelfPlayerInfo'
import { ActivityTimeTemplateInfo } from '../../data/tables/ActivityTimeTemplateInfo'
import { ItemTemplateInfo } from '../../data/tables/ItemTemplateInfo'
import { ShopItemTemplateInfo } from '../../data/tables/ShopItemTemplateInfo'
import { fill, row } from '../../data/tables/templateFile'
import { TeamMemberInfo } from '../../data/team/TeamMemberInfo'
import { FUNCTIONTIPTYPE } from '../../data/types/FunctionTipType'
import { MODULETYPE } from '../../data/types/ModuleType'
import { MONEYTYPE } from '../../data/types/MoneyType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { ClubKickOutRequest, ClubPostRequest } from '../../net/club/clubMessages'
import { ShopBuyRequest } from '../../net/counters/statMessages'
import { BlackListRequest, FriendAddRequest, FriendRemoveRequest } from '../../net/friend/friendMessages'
import { LookRequest } from '../../net/look/lookMessages'
import { NxNode } from '../display/NxNode'
import { ItemGrid } from '../grids/ItemGrid'
import { ChatFaceView } from '../text/ChatFaceView'
import { RichLabel } from '../text/RichLabel'
import { ActivityInfoTip } from './ActivityInfoTip'
import { MENUTYPE } from './playerMenu'
import type { ShopTipData } from './ShopTip'

const { chatView_1, chatView_2, chatView_3, teamMember_2, playerHead, clubMember_2 } = FUNCTIONTIPTYPE
const FRIEND = 7
const BLOCKED = 8
const STRANGER = 9
const MATE = 10
const CLUBMATE = 11
const LEADER = 4
const OWN_ID = 1
const WINE = 200201

let client: TestClient
let player: SelfPlayerInfo

beforeEach(async () => {
  client = await TestClient.inGame({ roleId: OWN_ID, level: 60, clubJob: 0, warehouseCapacity: 10 })
  player = gameData.selfPlayerInfo
  const record = (roleId: number) => Object.assign(new FriendItemInfo(), { roleId })
  gameData.friendInfo.friendLists = [[], [record(FRIEND)], [], [record(BLOCKED)]]
})

describe('The menu for a player', () => {
  const open = (kind: number, id: number, x = 600, y = 600) =>
    app.tipManager.showFunctionTip(kind, { id, serverId: 3, name: '青衫客', pos: { x, y } })

  test.each<[name: string, kind: number, id: number, own: { team?: boolean; job?: number }, rows: string[]]>([
    ['a stranger', chatView_2, STRANGER, {}, ['查看信息', '添加好友', '加黑名单']],
    ['a stranger, in a team', chatView_2, STRANGER, { team: true }, ['查看信息', '添加好友', '加黑名单', '邀请入队']],
    ['a team member, in the chat', chatView_2, MATE, { team: true }, ['查看信息', '添加好友', '加黑名单']],
    ['a friend', chatView_3, FRIEND, {}, ['查看信息', '私 聊', '加黑名单', '删除好友']],
    ['a blocked player', chatView_1, BLOCKED, {}, ['查看信息', '添加好友', '移除黑名单']],
    ['a team member, by the leader', teamMember_2, FRIEND, { team: true }, ['查看信息', '移交队长', '踢出队伍']],
    ['a team member, by another', teamMember_2, FRIEND, {}, ['查看信息']],
    ['a player, by a guild leader', playerHead, FRIEND, { job: LEADER }, ['查看信息', '私 聊', '加黑名单', '邀请入帮']],
    [
      'a guild member, by the leader',
      playerHead,
      CLUBMATE,
      { job: LEADER },
      ['查看信息', '私 聊', '添加好友', '加黑名单'],
    ],
    ['an unknown kind', 999, FRIEND, {}, []],
  ])('offers the right actions for %s', (_, kind, id, { team = false, job = 0 }, rows) => {
    player.clubJob = job
    gameData.clubInfo.memberList = [row(ClubMemberInfo, { roleId: CLUBMATE })]
    const teamMembers = [row(TeamMemberInfo, { roleId: MATE })]
    if (team) Object.assign(gameData.teamInfo, { teamId: 5, leaderId: OWN_ID, teamMembers })
    open(kind, id)
    expect(client.texts).toEqual(rows)
  })

  test.each([
    [0, 0, 0, false, false],
    [0, 5, 0, true, false],
    [4, 5, ClubJob.deputy, false, true],
  ])('offers invitations (teams %i and %i, post %i)', (teamId, theirs, clubJob, canApply, canInvite) => {
    Object.assign(gameData.teamInfo, { teamId })
    player.clubJob = clubJob
    app.tipManager.showFunctionTip(playerHead, { id: FRIEND, serverId: 3, teamId: theirs, pos: { x: 600, y: 600 } })
    expect(['申请入队', '邀请入帮'].map((text) => client.texts.includes(text))).toEqual([canApply, canInvite])
  })

  test('runs the chosen action and closes', () => {
    open(chatView_3, FRIEND)
    client.tapText('查看信息')
    expect(client.sent(LookRequest)).toMatchObject([{ roleId: FRIEND }])
    expect(client.texts).toEqual([])
  })

  test('opens the private chat with the friend selected', () => {
    const openModule = vi.spyOn(app.moduleManager, 'openModule').mockReturnValue(undefined)
    const selected: number[] = []
    const { friendInfo, eventTypes } = gameData
    friendInfo.addEventListener(eventTypes.common_friendSelect, ({ data }) => selected.push(data), selected)
    open(chatView_3, FRIEND)
    client.tapText('私 聊')
    expect([openModule.mock.calls, selected]).toEqual([[[MODULETYPE.shejiao, [PANELTABTYPE.friend]]], [FRIEND]])
  })

  test.each([
    ['blocks a friend', '加黑名单', chatView_3, BlackListRequest],
    ['ends a friendship', '删除好友', chatView_3, FriendRemoveRequest],
    ['expels a member of the guild', '踢出帮派', clubMember_2, ClubKickOutRequest],
  ] as const)('asks before it %s, and waits for the answer', (_, action, menu, request) => {
    open(menu, FRIEND)
    client.tapText(action)
    client.tapText('取 消')
    expect(client.sent(request)).toEqual([])
    client.tapText(action)
    client.tapText('确 认')
    expect(client.sent(request)).toMatchObject([{ roleId: FRIEND }])
    expect(client.texts).toEqual([])
  })

  test('stays on the screen, and closes with a tap beside it', () => {
    open(clubMember_2, STRANGER, 5000, 30)
    const row = client.findText('查看信息')
    expect(row?.toWorld().x).toBeGreaterThan(1000)
    expect(row?.toWorld().y).toBeGreaterThan(gameData.screenHeight / 2)
    client.tap(new NxNode())
    expect(client.texts).toEqual([])
  })
})

describe('The icons for a player', () => {
  const open = (type: number, values: object = {}) => {
    const target = { roleId: STRANGER, serverId: 3, roleName: '青衫客', level: 60, vipLevel: 0, clubJob: 1, ...values }
    app.tipManager.showPlayerMenuTip(type, target, { x: 5000, y: 300 })
    return app.layerManager.panelLayer.drawnChildren.at(-1)
  }

  test.each([
    ['four for a stranger', MENUTYPE.player, ClubJob.none, ClubJob.none, [220, 220]],
    ['four for a guild leader', MENUTYPE.clubMember, ClubJob.leader, ClubJob.member, [310, 220]],
    ['three for a deputy', MENUTYPE.clubMember, ClubJob.deputy, ClubJob.elder, [310, 130]],
    ['none for equals', MENUTYPE.clubMember, ClubJob.deputy, ClubJob.deputy, [200, 200]],
  ])('need as much room as they are: %s', (_, type, ownJob, clubJob, size) => {
    player.clubJob = ownJob
    const tip = open(type, { clubJob })
    expect([tip?.width, tip?.height]).toEqual(size)
    expect(tip?.x).toBe(gameData.screenWidth - (tip?.width ?? 0))
  })

  test('are locked below the level for friends', () => {
    player.level = 44
    open(MENUTYPE.friend)
    expect(client.texts).toEqual(['45级开启'])
  })

  test.each([
    [0, 60, 0, 1],
    [0, 60, 1, 0],
    [2, 60, 4, 0],
    [3, 60, 9, 1],
    [0, 44, 0, 0],
  ])('with VIP %i, a player of level %i and VIP %i gets %i requests', (own, level, vipLevel, requests) => {
    player.vipLevel = own
    const tip = open(MENUTYPE.friend, { level, vipLevel })
    const icon = tip?.drawnChildren.at(-1)
    if (icon) client.tap(icon)
    expect(client.sent(FriendAddRequest)).toHaveLength(requests)
  })

  test('hand the guild over after its leader has confirmed it', () => {
    player.clubJob = ClubJob.leader
    const [, promote] = open(MENUTYPE.clubMember, { clubJob: ClubJob.deputy })?.drawnChildren ?? []
    if (promote) client.tap(promote)
    client.tapText('确 认')
    expect(client.sent(ClubPostRequest)).toEqual([{ roleId: STRANGER, job: ClubJob.leader }])
  })

  test('ask before a friendship ends, and never turn a name into a link', () => {
    const roleName = '{4$405$0$飞$1$1$1$0}'
    const icon = open(MENUTYPE.friend, { roleId: FRIEND, roleName })?.drawnChildren.at(-1)
    if (icon) client.tap(icon)
    const question = client.nodes.find((node) => node instanceof RichLabel)
    expect(question?.getString()).toBe(`确定要删除好友${roleName}吗?`)
    client.tapText('确 认')
    expect(client.sent(FriendRemoveRequest)).toEqual([{ roleId: FRIEND, relation: 1 }])
  })
})

describe('The offer of the shop', () => {
  function open(values: Partial<ShopTipData> = {}) {
    const offer = {
      shopTempInfo: Object.assign(new ShopItemTemplateInfo(), { id: 30, templateId: WINE }),
      itemTemp: Object.assign(new ItemTemplateInfo(), { name: '竹叶青', iconSheet: 1, effectParams: [] }),
      ...{ price: 10, payType: MONEYTYPE.yb, initCount: 1, canBuyCount: 20, groupCount: 1, isBatchBuy: true },
    }
    app.tipManager.showShopTip({ ...offer, ...values })
    client.seconds(1)
  }

  test('buys the count that was typed', () => {
    player.moneyInfo.yb = 1000
    open()
    client.tapText('1')
    for (const key of ['7', '删除', '9']) client.tapText(key)
    client.tapText('确定')
    expect(client.texts).toEqual(expect.arrayContaining(['竹叶青', '9', '90']))
    client.tapText('购 买')
    expect(client.sent(ShopBuyRequest)).toEqual([{ shopItemId: 30, count: 9 }])
    expect(client.texts).toEqual([])
  })

  test('closes when a purchase of the same goods is confirmed, because its limit has changed', () => {
    const { vipInfo, eventTypes } = gameData
    open()
    vipInfo.announce(eventTypes.stat_shopBuy_update, WINE + 1)
    expect(client.sees('竹叶青')).toHaveLength(1)
    vipInfo.announce(eventTypes.stat_shopBuy_update, WINE)
    expect(client.texts).toEqual([])
  })

  test.each<[name: string, offer: Partial<ShopTipData>, own: { yb?: number; full?: boolean }, answer: string]>([
    ['no money', {}, {}, '您的元宝不足\n\n是否充值?'],
    ['no copper', { payType: MONEYTYPE.tongBi }, {}, '铜币不足'],
    ['no room', {}, { yb: 100, full: true }, '背包空间不足'],
    ['too low a VIP level', { maxCount: 5, needVipLv: 3, nextVipLv: 3, vipAdtCount: 2 }, { yb: 100 }, 'VIP等级不足'],
  ])('is refused with %s', (_, offer, { yb = 0, full = false }, answer) => {
    player.moneyInfo.yb = yb
    if (full) gameData.bagInfo.bagLists[BAGTYPE.main].push(...Array.from({ length: 10 }, () => new ItemInfo()))
    open(offer)
    client.tapText('购 买')
    expect(client.sent(ShopBuyRequest)).toEqual([])
    const questions = client.nodes.flatMap((node) => (node instanceof RichLabel ? [node.getString()] : []))
    expect([...client.texts, ...questions]).toContain(answer)
  })

  test.each<[offer: Partial<ShopTipData>, limit: string, canBuy: boolean]>([
    [{}, '', true],
    [{ maxCount: 5, limitLeftCount: 2 }, '当前限购5', true],
    [{ maxCount: 5, limitLeftCount: 0, nextVipLv: 4, vipAdtCount: 3 }, '当前限购5，升至V4限购额+3', false],
    [{ maxCount: 5, needVipLv: 2 }, '当前限购0', true],
    [{ maxCount: 0, limitLeftCount: 0, nextVipLv: 1, vipAdtCount: 2 }, '当前限购0，升至V1限购额+2', false],
  ])('shows its limit: %j', (offer, limit, canBuy) => {
    open(offer)
    if (limit) expect(client.texts).toContain(limit)
    else expect(client.texts.join()).not.toContain('限购')
    expect(client.texts.includes('购 买')).toBe(canBuy)
  })
})

test('opening a tip closes the last one, but not the hint about missing money', () => {
  const { tipManager } = app
  const server = vi.spyOn(gameData.loginInfo, 'getSelectedServer')
  server.mockReturnValue({ payOpen: false } as never)
  tipManager.showMoneyNotEnough()
  client.tick()
  expect(client.texts).toEqual(['元宝不足'])
  client.seconds(10)
  server.mockReturnValue({ payOpen: true } as never)
  tipManager.showMoneyNotEnough()
  tipManager.showMoneyNotEnough()
  tipManager.showTextTip('规则')
  tipManager.showTextTip('')
  const { panelLayer } = app.layerManager
  const count = () => panelLayer.children.length
  expect(count()).toBe(3)
  tipManager.showFunctionTip(chatView_3, { id: FRIEND, serverId: 1, pos: { x: 600, y: 600 } })
  expect(count()).toBe(3)
  app.layerManager.closeSceneChangePanels()
  expect(count()).toBe(0)
  tipManager.showMoneyNotEnough()
  const openModule = vi.spyOn(app.moduleManager, 'openModule').mockReturnValue(undefined)
  client.tapText('充 值')
  expect([openModule.mock.calls, count()]).toEqual([[[MODULETYPE.vip, [PANELTABTYPE.pay]]], 0])
})

test('the chat faces report their codes and stay open', () => {
  const codes: string[] = []
  app.tipManager.showFacePicker({ x: 274, y: 78 }, (code) => codes.push(code))
  const faces = client.nodes.filter((node) => node instanceof ChatFaceView)
  for (const face of [faces[6], faces[23]]) if (face) client.tap(face)
  expect(codes).toEqual(['ag', 'ax'])
  client.tap(new NxNode())
  expect(app.layerManager.panelLayer.children).toEqual([])
})

test('an activity shows its days and hours', () => {
  const activity = new ActivityTimeTemplateInfo()
  const awardItems = [
    [`${WINE}`, '3'],
    ['404', '1'],
  ]
  Object.assign(activity, {
    ...{ name: '论剑', level: 60, day: [1, 3, 7], startTime: 36_000, endTime: 43_200 },
    awardItems,
  })
  Object.assign(activity, { descriptions: ['多人混战'] })
  fill(gameData.templates.itemTemplateList, [{ templateId: WINE, name: '竹叶青' }])
  app.tipManager.open(new ActivityInfoTip(activity))
  expect(client.texts).toEqual(expect.arrayContaining(['论剑', '一、三、日  10:00-12:00', '60级', '多人混战', '3']))
  expect(client.nodes.filter((node) => node instanceof ItemGrid)).toHaveLength(1)
})
