import { beforeEach, expect, it } from 'vitest'
import { app, gameData } from '../../src/core/app'
import { BAGTYPE } from '../../src/data/bag/BagType'
import { CATEGORYTYPE } from '../../src/data/types/CategoryType'
import { COMMONSTATICTYPE } from '../../src/data/types/CommonStaticType'
import { BUFFSTATE } from '../../src/data/world/buffRules'
import { REGION_HEIGHT } from '../../src/data/world/mapMeasures'
import { TemperRequest } from '../../src/net/forge/forgeMessages'
import { AttackAnswer } from '../../src/net/scene/fightMessages'
import { bagOf } from '../bag/bagOf'
import type { Player } from '../Player'
import { sendAttributes } from '../player/growth'
import type { Role } from '../Role'
import { type SceneRole, sceneRoleOf } from '../scene/SceneRole'
import { strike } from '../scene/strike'
import { keepConnected } from '../testing/keepConnected'
import { meet } from '../testing/meet'
import { TestRealm } from '../testing/TestRealm'
import type { Visitor } from '../testing/Visitor'
import { WholeClient } from '../testing/WholeClient'
import { partnerOf } from '../upgrade/partner'
import { furnaceOf } from './forge'

const BOSS = 220009
const WOLF = 200101
const blow = { skillId: 4501, skillLevel: 1, share: 0.01 }

let host: TestRealm
let visitor: Visitor
let role: Role
let sceneRole: SceneRole
/** Neither misses nor critical hits. */
let luck = 0.5
beforeEach(async () => {
  host = await TestRealm.open({ random: () => luck })
  visitor = await host.enter()
  role = host.newestRole
  sceneRole = sceneRoleOf(role)
  await visitor.arrive()
})

it.each([
  [1, 7101, [1]],
  [2, 7102, [1, 1, 1]],
  [3, 7103, [3]],
])('the divine weapon of class %i sometimes joins an attack', async (career, skillId, strokes) => {
  role.career = career
  Object.assign(furnaceOf(role), { level: 18 })
  const wolf = meet(sceneRole, WOLF)
  luck = 0.09
  strike(sceneRole, [wolf], blow)
  luck = 0.5
  host.passSeconds(3)
  strike(sceneRole, [wolf], blow)
  host.passSeconds(3)
  await visitor.settled()
  const attacks = await Promise.all(
    Array.from({ length: visitor.count(AttackAnswer) }, () => visitor.next(AttackAnswer)),
  )
  const own = attacks.filter((attack) => attack.skillId === skillId)
  expect(own.map(({ skillLevel, hits }) => [skillLevel, hits[0]?.strokes.length])).toEqual(strokes.map((n) => [2, n]))
})

it('the divine weapon does not hit a target that is out of view by then', () => {
  Object.assign(furnaceOf(role), { level: 18 })
  const wolf = meet(sceneRole, WOLF)
  luck = 0.09
  strike(sceneRole, [wolf], blow)
  luck = 0.5
  const { hp } = wolf
  sceneRole.standAt({ x: sceneRole.x, y: sceneRole.y + 2 * REGION_HEIGHT })
  host.passSeconds(1)
  expect(wolf.hp).toBe(hp)
})

it("the client knows the level of the divine weapon's skill, also after a reconnect", async () => {
  const player = await WholeClient.inGame(host, '铁手')
  const arrive = await keepConnected(player, host)
  Object.assign(furnaceOf(host.newestRole), { level: 17, exp: 1e9 })
  const levelOf = () => player.act(() => gameData.skillInfo.getSkill(7101)?.level)
  player.act(() => app.messageManager.request(TemperRequest, {}))
  await player.until(() => levelOf() === 2)
  player.act(() => app.messageManager.close())
  await arrive()
  expect(levelOf()).toBe(2)
})

it('the best weapon adds damage to each attack, and the best off-hand weapon restores life', () => {
  for (const item of bagOf(role).in(BAGTYPE.worn)) bagOf(role).remove(item)
  for (const category of [CATEGORYTYPE.WUQI, CATEGORYTYPE.ANQI]) {
    const items = [...host.realm.templates.itemTemplateList.records.values()]
    const best = items.find((item) => item.category === category && item.hasJueBan)
    bagOf(role).put(best?.templateId ?? 0, { bagType: BAGTYPE.worn })
  }
  role.level = 20
  sendAttributes(role.player as Player)
  const boss = meet(sceneRole, BOSS)
  sceneRole.lose(sceneRole.maxHp / 2, boss)
  const { hp } = sceneRole
  // The attack itself does no damage.
  strike(sceneRole, [boss], { ...blow, share: 0, strokes: 2 })
  expect([boss.maxHp - boss.hp, sceneRole.hp - hp]).toEqual([200, 100])
  // The partner does not hold the weapon.
  boss.heal()
  strike(sceneRole, [boss], { ...blow, share: 0, isByPet: true })
  expect(boss.maxHp - boss.hp).toBe(boss.minDamage)
})

it('partner skills can hold enemies', () => {
  role.styles.set(COMMONSTATICTYPE.style_Partner, 1)
  const [root, stun] = [8005, 8006].map((groupId) => {
    partnerOf(role).skillList = [{ groupId, level: 2 }]
    const wolves = [0.09, 0.11].map((chance) => {
      luck = chance
      const wolf = meet(sceneRole, WOLF)
      strike(sceneRole, [wolf], { ...blow, share: 0.001 })
      return [BUFFSTATE.rooted, BUFFSTATE.disarmed].map((state) => wolf.isIn(state))
    })
    return wolves
  })
  expect(root).toEqual([
    [true, false],
    [false, false],
  ])
  expect(stun).toEqual([
    [true, true],
    [false, false],
  ])
})
