import { beforeEach, expect, it } from 'vitest'
import { places } from '../../content/tables/places'
import { app, gameData } from '../../src/core/app'
import type { BossTemplateInfo } from '../../src/data/tables/BossTemplateInfo'
import { MODULETYPE } from '../../src/data/types/ModuleType'
import { PANELTABTYPE } from '../../src/data/types/PanelTabType'
import { visitOf } from '../copy/Visit'
import { VoidVisit } from '../copy/VoidVisit'
import { seededChance } from '../HostileLink'
import type { Role } from '../Role'
import { placeOf } from '../scene/placeOf'
import { slay } from '../testing/slay'
import { TestRealm } from '../testing/TestRealm'
import { WholeClient } from '../testing/WholeClient'

let host: TestRealm
let player: WholeClient
let role: Role
beforeEach(async () => {
  host = await TestRealm.open({ random: seededChance(1), isGrown: true })
  player = await WholeClient.inGame(host)
  role = host.newestRole
})

/** The strongest boss that is no stronger than the player. It does not die at once and drops something. */
const strongest = () => {
  const { bossTemplateList, monsterTemplateList } = host.realm.templates
  const isFit = ({ bossID }: BossTemplateInfo) => (monsterTemplateList.getMonster(bossID)?.level ?? 0) <= role.level
  return bossTemplateList.getBossesByType(1).findLast(isFit) as BossTemplateInfo
}
const open = (tab: number) => player.open(MODULETYPE.boss, tab)

it('the window leads to a world boss, who dies and drops something', async () => {
  player.open(MODULETYPE.boss, PANELTABTYPE.bossWorld, strongest().bossID)
  player.tapText('立即前往')
  await player.playUntil(() => placeOf(role).mapId === strongest().mapID)
  await player.playUntil(() => gameData.bossInfo.tireCount === 1)
  player.open(MODULETYPE.boss, PANELTABTYPE.bossWorld, strongest().bossID)
  player.tapNamed('Button_killRecord')
  await player.until(() => player.reads('BOSS疲劳：1/3') && player.reads('被云中鹤击杀'))
  open(PANELTABTYPE.bossDrop)
  await player.until(() => gameData.bossInfo.dropRecordArr.some(({ roleName }) => roleName === '云中鹤'))
  player.act(() => app.copyTester.exit())
  await player.playUntil(() => gameData.currentMapId === places.town)
})

it("auto-fight does not waste the day's fights on bosses without drops, and the player is told when none are left", async () => {
  const { bossTemplateList } = host.realm.templates
  const [weakest] = bossTemplateList.getBossesByType(1)
  player.open(MODULETYPE.boss, PANELTABTYPE.bossWorld, strongest().bossID)
  player.tapText('立即前往')
  await player.playUntil(() => gameData.bossInfo.tireCount === 1)
  const end = host.realm.seconds + 40
  await player.playUntil(() => host.realm.seconds > end)
  expect(gameData.bossInfo.tireCount).toBe(1)
  const goTo = (bossId = 0) => player.act(() => app.sceneModule?.walkController.walkToMonsterByTemplateID(bossId))
  goTo(weakest?.bossID)
  await player.playUntil(() => gameData.bossInfo.tireCount === 2)
  player.act(() => gameData.bossInfo.updateTire(3))
  player.tick(600)
  goTo(strongest().bossID)
  await player.playUntil(() => player.reads('您的疲劳值已满，无法对该boss造成伤害'))
})

it('the void realm costs tickets or ingots, and sends the player away when its anger is full', async () => {
  const left = (count: number) => ` 剩余挑战次数：${count} （提升VIP可增加次数）`
  open(PANELTABTYPE.bossXWJD)
  expect(player.sees(left(5))).toHaveLength(1)
  const money = () => role.money.yb + role.money.bindYb
  const before = money()
  player.tapText('立即前往', '确 定')
  await player.playUntil(() => app.sceneModule?.sceneInfo.roleList.selfRole && gameData.copyInfo.copyId)
  expect(before - money()).toBe(50)
  const visit = visitOf(role)
  if (!(visit instanceof VoidVisit)) throw new Error('The player is missing')
  await player.playUntil(() => gameData.bossInfo.xwjdAngerValue >= 0)
  for (let i = 0; i < 5; i++) visit.onBossKill()
  await player.playUntil(() => !visitOf(role) && gameData.copyInfo.copyId <= 0)
  open(PANELTABTYPE.bossXWJD)
  expect(player.sees(left(4))).toHaveLength(1)
})

it('reminds the player of a followed boss and leads there', async () => {
  open(PANELTABTYPE.bossWorld)
  player.tapNamed('CheckBox_attent', 'closeBtn')
  await player.playUntil(() => app.bossTester.currRemindBoss)
  player.tapNamed('sureBtn')
  await player.playUntil(() => placeOf(role).mapId === strongest().mapID)
})

it("VIP players of low levels pay to enter the home bosses' map", async () => {
  role.vipLevel = 1
  player.act(() => Object.assign(gameData.selfPlayerInfo, { vipLevel: 1 }))
  open(PANELTABTYPE.bossHome)
  const before = role.money.bindYb
  player.tapText('立即前往')
  player.tapNamed('btn1')
  const [boss] = host.realm.templates.bossTemplateList.getBossesByType(3)
  await player.playUntil(() => placeOf(role).mapId === boss?.mapID)
  expect(before - role.money.bindYb).toBe(10)
})

it('all players see who owns a boss, and nobody else gets it with the last blow', async () => {
  const other = await WholeClient.inGame(host, '沈青梧')
  const rival = host.newestRole
  const { bossID, mapID } = strongest()
  const isThere = () => gameData.currentMapId === mapID && app.sceneModule?.sceneInfo.roleList.selfRole
  const leader = () => gameData.bossInfo.getOwnerData(bossID)?.leaderName
  other.act(() => app.sceneModule?.messageSender.sendFlyToMap(mapID))
  await other.playUntil(isThere)
  player.open(MODULETYPE.boss, PANELTABTYPE.bossWorld, bossID)
  player.tapText('立即前往')
  await player.playUntil(isThere)
  await player.playUntil(() => leader() === '云中鹤')
  await other.until(() => leader() === '云中鹤')
  slay(rival)
  await other.until(() => gameData.bossInfo.killRecordDic.get(bossID)?.[0]?.roleName === '云中鹤')
})
