import { beforeEach, describe, expect, it, vi } from 'vitest'
import { places } from '../../../content/tables/places'
import { TestClient } from '../../../test/client'
import { FakeEffect } from '../../../test/FakeEffect'
import { FakeParticle } from '../../../test/FakeParticle'
import { DEAD } from '../../../test/mapObjects'
import { app, gameData } from '../../core/app'
import { fill, row } from '../../data/tables/templateFile'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import { DIRECTTYPE } from '../../data/types/DirectType'
import { GAMESETTINGTYPE } from '../../data/types/GameSettingType'
import { AttackAnswer, HitRecord, ReliveAnswer } from '../../net/scene/fightMessages'
import { MonsterLeaveAnswer, MonstersEnterAnswer, SceneMonsterRecord } from '../../net/scene/monsterMessages'
import { RolesEnterAnswer, SceneRoleRecord } from '../../net/scene/roleMessages'
import { CollectsAnswer, SceneCollectRecord } from '../../net/scene/thingMessages'
import type { Point } from '../../platform/engine/EngineNode'
import { platform } from '../../platform/Platform'
import { ImageNumberLabel } from '../../ui/number/ImageNumberLabel'
import type { SelfSceneRoleInfo } from '../infos/SelfSceneRoleInfo'
import type { SceneModule } from '../SceneModule'
import type { SceneCharacterView } from '../views/SceneCharacterView'
import type { SceneMonster } from '../views/SceneMonster'
import { AttackInfo } from './AttackInfo'

const { soType_role, soType_monster, soType_pet, hitNormal, hitMiss, hitCrit } = COMMONSTATICTYPE
const BANDIT = 200302
const STROKE = 4501
const THRUST = 4112
const BIG = 4201
const THRUST_EFFECT = 1000

type Who = readonly [type: number, id: number]
const SELF: Who = [soType_role, 1]
const OTHER: Who = [soType_role, 2]
const PET: Who = [soType_pet, 1]
const MONSTER: Who = [soType_monster, 1_000_000]
/** A monster with the id of the own role. */
const NAMESAKE: Who = [soType_monster, 1]

let client: TestClient
let scene: SceneModule
let self: SelfSceneRoleInfo
let effects: FakeEffect[]
beforeEach(async () => {
  client = await TestClient.onMap(places.stronghold)
  scene = client.sceneModule
  self = scene.sceneInfo.roleList.selfRole as SelfSceneRoleInfo
  const { x, y } = self.scenePos
  client.receive(RolesEnterAnswer, {
    roles: [row(SceneRoleRecord, { roleId: OTHER[1], x: x - 50, y, hp: 900, maxHp: 900 })],
  })
  client.receive(MonstersEnterAnswer, {
    monsters: [MONSTER, NAMESAKE].map(([, monsterId]) =>
      row(SceneMonsterRecord, { monsterId, templateId: BANDIT, x: x + 100, y: y + 40, hp: 900, maxHp: 900 }),
    ),
  })
  client.tick(30)
  gameData.particleEffectList.effectInfos.clear()
  effects = []
  app.effectFactory.registerMaker((id) => {
    const effect = new FakeEffect(id)
    effects.push(effect)
    return effect
  })
})

const viewOf = (who: Who) => scene.findObjectView(...who) as SceneCharacterView
const actionOf = ({ figure }: SceneCharacterView) => figure?.getInfo().getActionType()
const numbers = () =>
  client.nodes.flatMap((node) =>
    node instanceof ImageNumberLabel && node.getParent() === app.layerManager.floatTextLayer ? [node.getString()] : [],
  )

interface Blow {
  by?: Who
  on?: Who
  skillId?: number
  /** The remaining hit points after each stroke. */
  strokes?: [hp: number, damageKind: number][]
  stateFlags?: number
  knockBackPos?: Point
}
/** Sends an attack like the server does. */
function strike({ by = SELF, on = MONSTER, skillId = STROKE, strokes = [[800, hitNormal]], ...hit }: Blow = {}) {
  const [attackerType, attackerId] = by
  const [targetType, targetId] = on
  client.receive(AttackAnswer, {
    ...row(AttackAnswer, { attackerType, attackerId, skillId, targetType, targetId, targetX: -1, targetY: -1 }),
    hits: [
      row(HitRecord, {
        objType: targetType,
        objId: targetId,
        strokes: strokes.map(([hp, damageKind]) => ({ hp, damageKind })),
        ...hit,
      }),
    ],
  })
}

describe('shows the damage of attacks', () => {
  it.each<[string, Blow, string[]]>([
    ['of the own role', {}, ['100']],
    ['of the own role, when it misses', { strokes: [[900, hitMiss]] }, ['m']],
    ['of the own role, but not without damage', { strokes: [[900, hitNormal]] }, []],
    ['of the own pet', { by: PET, strokes: [[800, hitCrit]] }, ['b100']],
    ['but not of other players', { by: OTHER }, []],
    ['but not of monsters on others', { by: MONSTER, on: OTHER }, []],
    ['of monsters on the own role', { by: MONSTER, on: SELF, strokes: [[970, hitNormal]] }, ['-30']],
  ])('%s', (_, blow, shown) => {
    strike(blow)
    client.tick(20)
    expect(numbers()).toEqual(shown)
  })
})

it('a blow lands equally fast on slow pages', () => {
  strike()
  client.tickSlowly(8)
  expect(numbers()).toEqual(['100'])
})

it('shows damage to the own role at once, even after many healings', () => {
  for (const hp of [500, 600, 700, 800]) strike({ by: OTHER, on: SELF, strokes: [[hp, hitNormal]] })
  client.tick(10)
  const before = numbers().length
  strike({ by: MONSTER, on: SELF, strokes: [[770, hitNormal]] })
  client.tick()
  expect(numbers().slice(before)).toEqual(['-30'])
})

it.each([
  ['a monster ends gathering', MONSTER, -1],
  ['another player does not', OTHER, 5],
])('an attack of %s', (_, by, collectId) => {
  self.setCollectId(5)
  strike({ by, on: SELF })
  client.tick(20)
  expect(self.collectId).toBe(collectId)
})

it('a role that is attacked while gathering fights back, and continues when the attacker is gone', () => {
  const HERB = 1
  fill(gameData.templates.collectTemplateList, [{ id: HERB, name: '草', collectTime: 9000, maxLevel: 99 }])
  const point = row(SceneCollectRecord, { templateId: HERB, x: self.scenePos.x + 20, y: self.scenePos.y })
  client.receive(CollectsAnswer, { collects: [{ collectId: 5, point }] })
  self.setCollectId(5)
  strike({ by: MONSTER, on: SELF, strokes: [[770, hitNormal]] })
  client.tick(60)
  expect(self.actionState.isAttackingTarget()).toBe(true)
  for (const [, monsterId] of [MONSTER, NAMESAKE]) client.receive(MonsterLeaveAnswer, { monsterId })
  client.seconds(3)
  expect(self.collectId).toBe(5)
})

it('shows simultaneous numbers on separate lines', () => {
  const random = vi.spyOn(platform, 'random').mockReturnValue(0)
  for (const hp of [970, 950, 940]) strike({ by: MONSTER, on: SELF, strokes: [[hp, hitNormal]] })
  client.tick(20)
  const lines = client.nodes.filter((node) => node.getParent() === app.layerManager.floatTextLayer)
  const heights = lines.map(({ y }) => y)
  expect([heights.length, new Set(heights.map((y) => Math.round(y / 20))).size]).toEqual([3, 3])
  random.mockRestore()
})

it('a monster flinches with each stroke and falls with the last one, away from the attacker', () => {
  const { monsterStand, monsterHurt, monsterDead } = gameData.templates.actionTemplateList
  const view = viewOf(MONSTER)
  const { x } = view.info.scenePos
  const changes: [frame: number, action: number | undefined][] = []
  const strokes: Blow['strokes'] = [400, 200, 0].map((hp) => [hp, hitNormal])
  strike({ strokes, stateFlags: DEAD, knockBackPos: { x: 0, y: 0 } })
  for (let frame = 1; frame < 80; frame++) {
    client.tick()
    if (actionOf(view) !== changes.at(-1)?.[1]) changes.push([frame, actionOf(view)])
  }
  expect(changes).toEqual([
    [1, monsterStand],
    [13, monsterHurt],
    [24, monsterStand],
    [43, monsterHurt],
    [54, monsterStand],
    [73, monsterDead],
  ])
  client.tick(30)
  expect(view.info.scenePos.x - x).toBeGreaterThan(100)
  expect(view.info.direction).toBe(DIRECTTYPE.topLeft)
})

it.each([
  ['of a cut-scene, without a state from the server', 0],
  ['of the map', DEAD],
])('a monster %s stays down, even if a longer attack is still running', (_, stateFlags) => {
  const { monsterDead } = gameData.templates.actionTemplateList
  const view = viewOf(MONSTER)
  strike({ strokes: [800, 700, 600].map((hp) => [hp, hitNormal]) })
  strike({ by: PET, strokes: [[0, hitNormal]], stateFlags })
  client.tick(20)
  const seen = new Set<number | undefined>()
  for (let frame = 0; frame < 70; frame++) {
    seen.add(actionOf(view))
    client.tick()
  }
  expect([...seen]).toEqual([monsterDead])
})

it('a monster recovers from two attacks at once', () => {
  const { monsterStand, monsterHurt } = gameData.templates.actionTemplateList
  strike()
  client.tick(5)
  strike({ by: PET, strokes: [[700, hitNormal]] })
  client.tick(20)
  expect(actionOf(viewOf(MONSTER))).toBe(monsterHurt)
  client.tick(20)
  expect(actionOf(viewOf(MONSTER))).toBe(monsterStand)
})

it('a big skill takes longer, and its targets fall in the end', () => {
  const view = viewOf(MONSTER) as SceneMonster
  const strokes: Blow['strokes'] = [400, 200, 0].map((hp) => [hp, hitNormal])
  strike({ skillId: BIG, strokes, stateFlags: DEAD })
  client.tick(53)
  expect(numbers()).toEqual([])
  client.tick(2)
  expect(numbers()).toEqual(['500'])
  client.tick(80)
  expect([view.info.isExpired(), actionOf(view)]).toEqual([false, gameData.templates.actionTemplateList.monsterDead])
})

it('a fighter who is revived before the last stroke is shown stays alive', () => {
  const strokes: Blow['strokes'] = [500, 0].map((hp) => [hp, hitNormal])
  strike({ by: MONSTER, on: OTHER, strokes, stateFlags: DEAD })
  client.tick()
  const { actionState } = viewOf(OTHER).info
  expect(actionState.isDead()).toBe(true)
  client.receive(ReliveAnswer, { roleId: OTHER[1], x: 0, y: 0, hp: 900, stateFlags: 0 })
  client.tick(60)
  expect(actionState.isAlive()).toBe(true)
})
it('fighters die even if they are not visible', () => {
  const { info } = viewOf(OTHER)
  viewOf(OTHER).setInView(false)
  strike({ by: MONSTER, on: OTHER, strokes: [[0, hitNormal]], stateFlags: DEAD })
  client.tick()
  expect(info.actionState.isDead()).toBe(true)
})

it('an attack can throw its target back', () => {
  const { info } = viewOf(MONSTER)
  const knockBackPos = { x: info.scenePos.x + 60, y: info.scenePos.y }
  strike({ knockBackPos })
  client.tick(15)
  expect(info.actionState.getJumping()).toBe(true)
  client.tick(10)
  expect([info.scenePos, info.direction]).toEqual([knockBackPos, DIRECTTYPE.bottomLeft])
})

it('a role that is thrown back on its way still walks to the end', () => {
  const { x, y } = self.scenePos
  const target = { x: x - 200, y }
  const arrived = vi.fn()
  scene.walkController.walkTo(places.stronghold, target, { callback: arrived })
  client.tick(10)
  strike({ by: OTHER, on: SELF, strokes: [[970, hitNormal]], knockBackPos: { x: x + 40, y } })
  while (!self.actionState.getJumping()) client.tick()
  while (self.actionState.getJumping()) client.tick()
  expect(self.scenePos.x).toBeGreaterThan(x)
  client.seconds(3)
  expect([self.scenePos, arrived.mock.calls.length]).toEqual([target, 1])
})

describe('an attack', () => {
  const attack = (skillId: number, targetX: number, targetY: number) => {
    const [attackerType, attackerId] = SELF
    self.startAttack(new AttackInfo({ attackerType, attackerId, skillId, targetX, targetY }))
  }

  it.each<[string, Who, boolean]>([
    ['a monster', MONSTER, true],
    ['a monster with the id of the own role', NAMESAKE, true],
    ['another player', OTHER, false],
  ])('of %s shows its effects: %j %s', (_, by, isShown) => {
    strike({ by, on: SELF, skillId: THRUST })
    client.tick(20)
    const hitEffect = gameData.templates.skillTemplateList.getSkill(THRUST)?.hitEffectId
    expect(effects.map(({ id }) => id)).toEqual(isShown ? [THRUST_EFFECT, hitEffect] : [])
  })

  it('shows no effects if the player has turned them off', () => {
    gameData.settingInfo.setSetByType(GAMESETTINGTYPE.SHOWEFFECT, false)
    strike({ by: MONSTER, on: SELF, skillId: THRUST })
    client.tick(20)
    expect(effects).toEqual([])
  })

  describe('with a scripted effect', () => {
    const particle = () => gameData.sceneEffectCache.getParticle(THRUST_EFFECT) as FakeParticle
    beforeEach(() => {
      const aims = { cls: FakeParticle, duration: 1, setAngle: true, needDir: true, needBottomContainer: true }
      gameData.particleEffectList.effectInfos.set(THRUST_EFFECT, aims)
    })

    it('sets the start, the target and the direction', () => {
      const { x, y } = self.scenePos
      attack(THRUST, x - 100, y)
      client.tick(10)
      const head = self.getHeadPos()
      expect(particle().move).toHaveBeenCalledWith(head.x, -head.y)
      expect(particle().setTargetPos).toHaveBeenCalledWith({ x: x - 100, y })
      expect(particle().setAngle).toHaveBeenCalledWith(180)
      expect(particle().setRotate).not.toHaveBeenCalled()
      expect(particle().setFaceDirection).toHaveBeenCalledWith(self.direction)
      expect(particle().setBottomContainer).toHaveBeenCalledWith(app.layerManager.effectBottomContainer)
      expect(particle().play).toHaveBeenCalledTimes(1)
    })
    it('shows the effect at once if the next attack begins earlier', () => {
      attack(THRUST, 0, 0)
      expect(particle().play).not.toHaveBeenCalled()
      attack(STROKE, 0, 0)
      client.tick(10)
      expect(particle().play).toHaveBeenCalledTimes(1)
    })
  })

  it.each([true, false])('shakes the screen for a strong skill if the player has enabled that: %s', (isOn) => {
    const shake = vi.spyOn(scene.screenShake, 'init')
    gameData.settingInfo.setSetByType(GAMESETTINGTYPE.SKILLSHAKE, isOn)
    attack(BIG, 0, 0)
    strike({ by: OTHER, skillId: BIG })
    client.tick(50)
    expect(shake).toHaveBeenCalledTimes(Number(isOn))
  })
})
