import { beforeEach, expect, it } from 'vitest'
import { places } from '../../content/tables/places'
import { properties } from '../../content/tables/properties'
import { BAGTYPE } from '../../src/data/bag/BagType'
import { PropertyValueInfo } from '../../src/data/items/PropertyValueInfo'
import { bagOf } from '../bag/bagOf'
import { seededChance } from '../HostileLink'
import { grow } from '../player/growth'
import { TestRealm } from '../testing/TestRealm'
import { openScene } from './openScene'
import { type SceneRole, sceneRoleOf } from './SceneRole'
import { strike } from './strike'
import { travel } from './travel'

const LEVEL = 100
const blow = { skillId: 0, skillLevel: 1, share: 0.2 }
/** Attributes from this id on only raise those of looks. */
const FIRST_OF_CLOSETS = 101

let host: TestRealm
let chance = seededChance(1)
let sceneRole: SceneRole
let other: SceneRole
beforeEach(async () => {
  host = await TestRealm.open({ random: () => chance() })
  const enter = async (account: string, name: string) => {
    await host.enter(account, name)
    const role = host.newestRole
    role.level = LEVEL
    grow(role)
    return sceneRoleOf(role)
  }
  sceneRole = await enter('one', '云中鹤')
  other = await enter('two', '雪里红')
})

/** Repeats the same two fights, from full life and almost dead, and a rest. Returns how much better the role did. */
function fight() {
  chance = seededChance(1)
  const both = [sceneRole, other] as const
  let lead = 0
  for (const share of [0, 0.8]) {
    for (const fighter of both) {
      fighter.heal()
      fighter.lose(Math.floor(fighter.maxHp * share), fighter)
    }
    for (let blows = 0; blows < 20 && !both.some(({ isDead }) => isDead); blows++) {
      strike(sceneRole, [other], blow)
      strike(other, [sceneRole], blow)
    }
    lead += sceneRole.hp - other.hp
  }
  sceneRole.rest(host.realm.now())
  return lead + sceneRole.hp
}
/** Adds an attribute to a piece that the role wears. */
function gain(id: number, value: number) {
  const [piece] = bagOf(sceneRole.role).in(BAGTYPE.worn)
  if (!piece) throw new Error('It wears nothing')
  piece.rollProperties = [new PropertyValueInfo(id, value)]
  grow(sceneRole.role)
}

it.each(properties.filter(({ id }) => id < FIRST_OF_CLOSETS).map(({ name, id }) => [name, id] as const))(
  'the attribute 「%s」 helps in a fight',
  (_, id) => {
    const before = fight()
    expect(fight()).toBe(before)
    gain(id, 4000)
    expect(fight()).toBeGreaterThan(before)
  },
)

it('defensive attributes never absorb more than half of the damage', () => {
  const lossOf = () => {
    sceneRole.heal()
    const { hp } = sceneRole
    for (let blows = 0; blows < 5; blows++) strike(other, [sceneRole], blow)
    return hp - sceneRole.hp
  }
  chance = () => 0.5
  const normalLoss = lossOf()
  const [piece] = bagOf(sceneRole.role).in(BAGTYPE.worn)
  if (piece) piece.rollProperties = [12, 16, 23, 28, 29, 30].map((id) => new PropertyValueInfo(id, 10_000))
  grow(sceneRole.role)
  expect(lossOf()).toBeGreaterThan(normalLoss / 2)
})

it('a blow pushes a role away, but not into a stream', () => {
  const scene = openScene(host.realm, places.woodSea)
  const bank = { x: 960, y: 660 }
  const pushFrom = (x: number) => {
    travel(other.role, scene, { ...bank, x })
    travel(sceneRole.role, scene, bank)
    strike(other, [sceneRole], { ...blow, isPushing: true })
    return sceneRole.x
  }
  expect([pushFrom(bank.x + 50), pushFrom(bank.x - 50)]).toEqual([bank.x - 80, bank.x])
})
