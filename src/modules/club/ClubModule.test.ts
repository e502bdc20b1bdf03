import { beforeEach, expect, it } from 'vitest'
import { places } from '../../../content/tables/places'
import { TestClient } from '../../../test/client'
import { app, gameData } from '../../core/app'
import { MS, SECONDS } from '../../core/utils/times'
import { ClubJob } from '../../data/club/ClubJob'
import { ClubListItemInfo } from '../../data/club/ClubListItemInfo'
import { ClubMemberInfo } from '../../data/club/ClubMemberInfo'
import { FOUNDING_COST } from '../../data/club/clubCosts'
import { row } from '../../data/tables/templateFile'
import { MODULETYPE } from '../../data/types/ModuleType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import {
  ClubApplyListAnswer,
  ClubApplyReplyAnswer,
  ClubApplyReplyRequest,
  ClubApplyRequest,
  ClubCreateAnswer,
  ClubCreateRequest,
  ClubExitRequest,
  ClubInfoAnswer,
  ClubKickOutAnswer,
  ClubKickOutRequest,
  ClubLevelUpRequest,
  ClubListAnswer,
  ClubMemberAnswer,
  ClubMembersAnswer,
  ClubMyAppliesAnswer,
  ClubNameRequest,
  ClubNoticeRequest,
  ClubOwnDataAnswer,
  ClubPostRequest,
  ClubResultAnswer,
  ClubWelfareRequest,
  RoleClubAnswer,
} from '../../net/club/clubMessages'
import { ClubResult } from '../../net/club/clubResults'
import { ServerTimeAnswer } from '../../net/common/commonMessages'
import { ClubModulePanel } from './ClubModulePanel'

const { clubInfo, clubListView, clubMembersView, clubRename, clubActivity, clubZhengba } = PANELTABTYPE
const OWN = 1
const CARD = 180_002

let client: TestClient
beforeEach(async () => {
  client = await TestClient.onMap(places.town, { roleId: OWN, roleName: '顾长风', level: 300 })
})

const open = (...tabs: number[]) => client.open(MODULETYPE.club, ...tabs)
const windows = () => client.nodes.filter((node) => node instanceof ClubModulePanel).length
function write(field: string, text: string) {
  client.tapNamed(field)
  const { textInput } = client.platform
  textInput.erase(textInput.text.length)
  textInput.type(text)
  textInput.close()
}

/** Gives the player a post in a guild. */
function join(clubJob: number, club: Partial<ClubInfoAnswer> = {}) {
  client.receive(RoleClubAnswer, { roleId: OWN, clubId: 7, clubName: '听雨楼', clubJob, clubLevel: 1 })
  client.receive(ClubOwnDataAnswer, row(ClubOwnDataAnswer, { selfJob: clubJob }))
  const defaults = { id: 7, level: 1, name: '听雨楼', leaderName: '沈青梧', memberNum: 3, notice: '早睡早起' }
  client.receive(ClubInfoAnswer, row(ClubInfoAnswer, { ...defaults, ...club }))
}
function leave() {
  client.receive(RoleClubAnswer, { roleId: OWN, clubId: 0, clubName: '', clubJob: 0, clubLevel: 0 })
}

it('shows only the list of guilds to players without one', () => {
  open(clubZhengba, clubActivity)
  expect(client.sees('操作', '创建帮派')).toHaveLength(2)
  for (const [tab, refusal] of [
    ['仓库', '您当前未加入帮派'],
    ['基本信息', '请先加入一个帮派！'],
    ['在线成员', '请先加入一个帮派！'],
  ] as const) {
    expect(client.textsAfter(() => client.tapText(tab), refusal, '创建帮派')).toEqual([refusal, '创建帮派'])
  }
})

it('opening the window again only changes its page, and a rename card opens a popup over it', () => {
  join(ClubJob.leader)
  open()
  expect(client.sees('帮主', '听雨楼', '申请列表')).toEqual(['帮主', '听雨楼'])
  open(clubMembersView, clubInfo)
  expect([windows(), client.sees('申请列表', '早睡早起')]).toEqual([1, ['申请列表']])
  open(clubRename, 0, 0, 0)
  expect([windows(), client.sees('申请列表', '帮派改名')]).toEqual([1, ['申请列表', '帮派改名']])
  open(clubRename, clubListView, clubInfo)
  expect([windows(), client.sees('申请列表', '帮派改名')]).toEqual([1, ['帮派改名']])
})

it('can apply to five guilds that are not full', () => {
  open()
  const clubs = [
    { clubId: 1, clubName: '青竹帮', memberNum: 5 },
    { clubId: 2, clubName: '铁剑门', memberNum: 255 },
    { clubId: 3, clubName: '烟波渡', memberNum: 5 },
  ]
  client.receive(ClubListAnswer, { clubs: clubs.map((club) => row(ClubListItemInfo, { clubLevel: 1, ...club })) })
  client.tick(5)
  const buttons = client.nodes.filter(({ name }) => name === 'applyBtn')
  const press = (i: number) => () => client.tap(buttons[i] as (typeof buttons)[number])
  expect(client.textsAfter(press(1), '帮派成员已满')).toHaveLength(1)
  press(0)()
  press(0)()
  const tell = (applyCount: number, ...appliedClubIds: number[]) =>
    client.receive(ClubMyAppliesAnswer, { appliedClubIds, applyCount })
  tell(5, 1)
  expect(client.sees('已申请')).toHaveLength(1)
  expect(client.textsAfter(press(2), '今日已达申请上限!')).toHaveLength(1)
  tell(4)
  expect(client.sees('已申请')).toEqual([])
  press(0)()
  expect(client.sent(ClubApplyRequest)).toEqual([{ clubId: 1 }, { clubId: 1 }])
})

// Founding

/** The player has just enough ingots and copper, except that one may be missing. */
function found(name: string, { level = 300, lacks = '' } = {}, button = 'yuanbaoPayBtn') {
  open()
  client.tapText('创建帮派')
  client.tick(5)
  Object.assign(gameData.selfPlayerInfo, { level })
  const { value = 0, value2 = 0 } = gameData.templates.costTemplateList.getCostInfo(FOUNDING_COST) ?? {}
  const purse = { yb: value - Number(lacks === 'ingots'), bindYb: 9999, tb: value2 - Number(lacks === 'copper') }
  Object.assign(gameData.selfPlayerInfo.moneyInfo, purse)
  if (name) write('clubName', name)
  client.tapNamed(button)
  client.tick(30)
}
it.each([
  ['', { level: 1 }, 'yuanbaoPayBtn', /^需要\d+级才可创建$/],
  ['', { lacks: 'ingots' }, 'yuanbaoPayBtn', /^元宝不足，无法创建$/],
  ['', { lacks: 'copper' }, 'tongbiPayBtn', /^铜币不足，无法创建$/],
  ['', {}, 'yuanbaoPayBtn', /^名字不能为空!$/],
  ['听', {}, 'yuanbaoPayBtn', /^名字不能少于2个字!$/],
  ['听12三四', {}, 'yuanbaoPayBtn', /^名称含有非法字符$/],
])('refuses to found "%s" with %o by %s: %s', (name, player, button, refusal) => {
  found(name, player, button)
  expect(client.texts.filter((text) => refusal.test(text))).toHaveLength(1)
  expect([client.sent(ClubCreateRequest), client.sees('元宝创建')]).toEqual([[], ['元宝创建']])
})

it('founds a guild once, with the default notice unless the player writes another', async () => {
  open()
  client.tapText('创建帮派')
  await client.enterMap(places.town)
  found('听雨楼')
  // The answer takes longer than the player's patience.
  client.tapNamed('yuanbaoPayBtn')
  // The name is taken, so the player can choose another one.
  client.receive(ClubCreateAnswer, { club: undefined })
  expect(client.texts).toContain('听雨楼')
  // Opening the field without writing keeps the proposal, which the first text replaces.
  client.tapNamed('clubNoticeBg')
  client.platform.textInput.close()
  client.type('clubNoticeBg', '同行')
  expect(client.texts).toContain('同行')
  write('clubNoticeBg', '')
  write('clubName', '落霞孤鹜居')
  client.tapNamed('tongbiPayBtn')
  expect(client.sent(ClubCreateRequest)).toEqual([
    { payment: 1, name: '听雨楼', notice: expect.stringMatching(/^\(1\)每日(.*\n){4}\(5\)开服.*打造第一帮！$/) },
    { payment: 2, name: '落霞孤鹜居', notice: '' },
  ])
})

// The guild's page

it("claims welfare once a day and raises a rich guild's level for its leader", () => {
  const next = gameData.templates.clubLevelTemplateList.getLevelTemplate(2)
  join(ClubJob.leader, { wealth: 0 })
  open()
  client.receive(ClubOwnDataAnswer, row(ClubOwnDataAnswer, { selfJob: ClubJob.leader }))
  expect(client.textsAfter(() => client.tapText('升级帮派'), '帮派资金不足')).toHaveLength(1)
  join(ClubJob.leader, { wealth: next?.needWealth ?? 0 })
  client.tapText('升级帮派', '升级帮派', '领取福利', '领取福利')
  // Donations and reopening the window must not unlock the next level.
  join(ClubJob.leader, { wealth: 999_999 })
  client.tapNamed('closeBtn')
  open()
  client.tapText('升级帮派')
  client.receive(ClubOwnDataAnswer, row(ClubOwnDataAnswer, { selfJob: ClubJob.leader, welfareGot: 1 }))
  client.tapText('领取福利')
  expect([client.sent(ClubLevelUpRequest), client.sent(ClubWelfareRequest)]).toEqual([[{}], [{}]])
  join(ClubJob.leader, { level: 99 })
  client.tapText('已满级')
  expect(client.sent(ClubLevelUpRequest)).toHaveLength(1)
})

it('keeps the scroll position of a long notice when members donate', () => {
  const notice = '江湖夜雨'.repeat(60)
  join(ClubJob.member, { notice })
  open()
  const label = client.named('noticeLabel')
  const place = () => label.toWorld(0, 0).y
  const start = place()
  client.drag(client.named('noticeView'), 0, 60)
  client.seconds(2)
  const read = place()
  join(ClubJob.member, { notice, wealth: 500 })
  client.tick()
  expect([read > start, place()]).toEqual([true, read])
})

it("hides the leader's buttons from members", () => {
  join(ClubJob.deputy)
  open()
  expect(client.sees('领取福利', '升级帮派')).toEqual(['领取福利'])
  // The player becomes the leader while the page is open.
  join(ClubJob.leader)
  client.receive(ClubOwnDataAnswer, row(ClubOwnDataAnswer, { selfJob: ClubJob.leader }))
  expect(client.sees('升级帮派')).toHaveLength(1)
})

it('renames the guild to two to five characters, for a card or ingots', () => {
  join(ClubJob.leader)
  gameData.selfPlayerInfo.moneyInfo.yb = 0
  open(clubRename)
  const refuse = (name: string, button: string, refusal: string) => {
    write('inputBg', name)
    return client.textsAfter(() => client.tapNamed(button), refusal, '帮派改名')
  }
  for (const [name, button, refusal] of [
    ['一二三四五六', 'modifyBtn1', '名字不能超过5个字!'],
    ['abc', 'modifyBtn1', '名字不能少于2个字!'],
    ['听风阁', 'modifyBtn1', '帮派改名帖道具数量不足！'],
    ['听风阁', 'modifyBtn2', '元宝不足'],
  ] as const) {
    expect(refuse(name, button, refusal)).toEqual([refusal, '帮派改名'])
  }
  client.give(CARD)
  client.tapNamed('modifyBtn1')
  expect(client.sent(ClubNameRequest)).toEqual([{ templateId: CARD, count: 1, name: '听风阁' }])
  expect(client.sees('帮派改名')).toEqual([])
})

it('changes the notice for free some times, then for money', () => {
  join(ClubJob.leader)
  const change = (text?: string) => {
    client.tapNamed('modifyNoticeBtn')
    if (text !== undefined) write('noticeBg', text)
    client.tapNamed('okBtn')
  }
  open()
  change('')
  change('今晚集合')
  join(ClubJob.leader, { modifyNoticeNum: 4 })
  change('明晚集合')
  const notices = () => client.sent(ClubNoticeRequest).map(({ notice }) => notice)
  expect([notices(), client.sees('请问是否愿意消耗10绑元修改公告？')]).toEqual([
    ['早睡早起', '今晚集合'],
    [expect.any(String)],
  ])
  client.tapText('确 认')
  expect(notices()).toEqual(['早睡早起', '今晚集合', '明晚集合'])
})

// Members

const people = [
  [OWN, '顾长风', ClubJob.none],
  [2, '沈青梧', ClubJob.leader],
  [3, '柳三更', ClubJob.elder],
  [4, '叶孤鸿', ClubJob.member],
] as const
function gather(ownJob: number) {
  join(ownJob)
  const members = people.map(([roleId, name, job]) =>
    row(ClubMemberInfo, { roleId, name, job: roleId === OWN ? ownJob : job, online: true, level: 100 + roleId }),
  )
  client.receive(ClubMembersAnswer, { members })
  open(clubMembersView, clubInfo)
}

it.each([
  ['leader', ClubJob.leader, '沈青梧', true],
  ['deputy', ClubJob.deputy, '柳三更', true],
  ['deputy', ClubJob.deputy, '沈青梧', false],
  ['elder', ClubJob.elder, '叶孤鸿', false],
])('a %s (%i) who taps %s can manage him: %s', (_post, ownJob, name, rules) => {
  gather(ownJob)
  client.tapText('顾长风')
  expect(client.sees('查看信息')).toEqual([])
  client.tapText(name)
  expect(client.sees('查看信息', '更改职权', '踢出帮派')).toHaveLength(rules ? 3 : 1)
})

it('a long list of members keeps its scroll position and shows their latest data', () => {
  join(ClubJob.leader)
  const members = Array.from({ length: 40 }, (_, i) =>
    row(ClubMemberInfo, { roleId: 10 + i, name: `侠士${i}`, online: true, fightPower: 100 - i }),
  )
  client.receive(ClubMembersAnswer, { members })
  open(clubMembersView, clubInfo)
  const changed = row(ClubMemberInfo, { ...members[39], weekBanggong: 777 })
  client.receive(ClubMemberAnswer, { change: { operation: 0, changed } })
  for (let i = 0; i < 8; i++) client.drag(client.named('scrollView__1'), 0, 400)
  client.seconds(2)
  expect(client.sees('侠士39', '777')).toHaveLength(2)
  client.receive(ClubKickOutAnswer, { roleId: 40 })
  client.tick(5)
  expect(client.sees('侠士39', '侠士30', '侠士0')).toEqual(['侠士39'])
})

it('lets deputies give the lower posts and expel members', () => {
  gather(ClubJob.deputy)
  client.tapText('叶孤鸿', '更改职权')
  expect(client.sees('移交帮派，拥有全部权限', '帮中骨干')).toEqual(['帮中骨干'])
  client.tapNamed('okBtn', 'checkBox3', 'okBtn')
  expect(client.sent(ClubPostRequest)).toEqual([{ roleId: 4, job: ClubJob.elder }])
  client.tapText('叶孤鸿', '踢出帮派', '确 认')
  expect(client.sent(ClubKickOutRequest)).toEqual([{ roleId: 4 }])
  client.receive(ClubKickOutAnswer, { roleId: 4 })
  client.receive(ClubMemberAnswer, { change: { operation: -1, removed: 3 } })
  client.tick(5)
  expect(client.sees('沈青梧', '柳三更', '叶孤鸿')).toEqual(['沈青梧'])
})

it.each([
  [179, '刚刚'],
  [180, '3分钟'],
  [3599, '59分钟'],
  [3600, '1小时'],
  [90_000, '1天'],
])('shows a member who left %i seconds ago as %s, also if the device has the wrong date', (seconds, text) => {
  gather(ClubJob.member)
  const time = Math.floor(client.platform.clock.now() / MS.second) + 3 * SECONDS.day
  client.receive(ServerTimeAnswer, { time, timeZone: 8 })
  const offlineTime = time - seconds
  const changed = row(ClubMemberInfo, { roleId: 3, name: '柳三更', level: 372, offlineTime })
  client.receive(ClubMemberAnswer, { change: { operation: 0, changed } })
  expect(client.sees(text, '巅峰2')).toHaveLength(2)
})

it('keeps applications until the server has answered', () => {
  gather(ClubJob.elder)
  expect(client.textsAfter(() => client.tapText('申请列表'), '仅帮主和副帮主有招收成员权限')).toHaveLength(1)
  gather(ClubJob.leader)
  client.tapText('申请列表')
  const applications = [21, 22].map((roleId) => ({
    ...row(ClubMemberInfo, { roleId, name: `客${roleId}` }),
    career: 1,
  }))
  client.receive(ClubApplyListAnswer, { applications })
  client.tick(5)
  client.tapNamed('agreeBtn', 'agreeBtn')
  client.receive(ClubApplyReplyAnswer, { roleId: 22 })
  client.tick(5)
  expect(client.sees('客21', '客22')).toEqual(['客21'])
  join(ClubJob.leader, { memberNum: 255 })
  expect(client.textsAfter(() => client.tapNamed('agreeBtn'), '帮派人数已满！')).toHaveLength(1)
  client.tapText('全部拒绝')
  expect(client.sent(ClubApplyReplyRequest)).toEqual([
    { isAccepted: true, roleId: 22 },
    { isAccepted: false, roleId: 0 },
  ])
})

// Leaving

it.each([
  ['a member', { leaderName: '沈青梧' }, /个人功法保留/, 1],
  ['a leader with members', { leaderName: '顾长风', memberNum: 2 }, /请先移交帮主职位/, 0],
  ['the last member', { leaderName: '顾长风', memberNum: 1 }, /帮派将解散/, 1],
])('handles the exit of %s', (_who, club, question, sent) => {
  join(ClubJob.member, club)
  open(clubListView, clubInfo)
  client.tapText('退出帮派')
  expect(client.texts.filter((text) => question.test(text))).toHaveLength(1)
  client.tapText('确 认')
  expect([client.sent(ClubExitRequest).length, windows()]).toEqual([sent, 1 - sent])
})

it.each([
  ['the first page', [], '升级帮派'],
  ['the skills', [0, PANELTABTYPE.clubGongfa], '升级技能'],
  ['the applications', [clubMembersView, clubInfo], '申请列表'],
  ['the donations', [0, PANELTABTYPE.clubWareHouse], '捐献装备'],
])('closes all guild windows of a player who is expelled while looking at %s', (_page, tabs, button) => {
  join(ClubJob.leader)
  open(...tabs)
  client.tapText(button)
  leave()
  client.receive(ClubResultAnswer, { type: ClubResult.kickedOut, clubName: '' })
  expect(app.layerManager.topPanel).toBeUndefined()
})
