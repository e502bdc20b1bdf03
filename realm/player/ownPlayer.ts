import { sumOf } from '../../src/core/utils/lists'
import { BAGTYPE } from '../../src/data/bag/BagType'
import {
  FunctionOpenAnswer,
  FunctionOpenRequest,
  SelfDataRequest,
  ShengQiAnswer,
  ShengQiRequest,
  TouXianLevelUpRequest,
  TouXianPayment,
  WorldLevelAnswer,
} from '../../src/net/player/playerMessages'
import { bagOf } from '../bag/bagOf'
import { countStars } from '../bag/stars'
import { sendEveryDay } from '../daily/days'
import type { Player } from '../Player'
import type { Realm } from '../Realm'
import type { Role } from '../Role'
import { sceneRoleOf } from '../scene/SceneRole'
import { sendSkills } from '../skill/skills'
import { onBuffs, sendBuffs } from './buffs'
import { sendCounts } from './counts'
import { MONSTER_EXP, onGrow, sendAttributes, WHOLE_RATE } from './growth'
import { onRise } from './onRise'

/** Percent of extra experience for each level below the highest on the server. */
const EXP_PER_MISSING_LEVEL = 0.5

const wornBy = (role: Role) => bagOf(role).in(BAGTYPE.worn)
/** Totals that give a bonus, by the type of their tiers. */
const totals: [type: number, totalOf: (role: Role) => number][] = [
  [1, (role) => sumOf(wornBy(role), ({ qhLevel }) => qhLevel)],
  [2, (role) => sumOf(wornBy(role), ({ rollProperties }) => countStars(rollProperties))],
  [4, ({ careerLevel }) => careerLevel],
]
onGrow((role) => {
  const { levelAddTemplateList } = role.realm.templates
  return totals.flatMap(([type, totalOf]) => levelAddTemplateList.getInfo(type, totalOf(role))?.propertyList ?? [])
})
/** The bonus of the rank title. */
onGrow(({ realm, touXian }) => realm.templates.touxianTemplateList.getTempInfo(touXian)?.propertyList ?? [])

onBuffs(({ realm }) => [{ id: realm.templates.buffTemplateList.WORLD_LEVEL, endTime: 0, level: 1 }])
/** Returns the highest level on the server and the experience bonus for this role. */
function worldLevelFor({ realm, level }: Role) {
  let worldLv = 0
  for (const other of realm.roles.values()) worldLv = Math.max(worldLv, other.level)
  return { worldLv, wordLvAdd: Math.floor((worldLv - level) * EXP_PER_MISSING_LEVEL) }
}
onGrow((role) => [{ id: MONSTER_EXP, value: (worldLevelFor(role).wordLvAdd * WHOLE_RATE) / 100 }])
const sendWorldLevel = (player: Player) => player.send(WorldLevelAnswer, worldLevelFor(player.role))
onRise((player) => {
  const { realm, level } = player.role
  sendWorldLevel(player)
  if (level < worldLevelFor(player.role).worldLv) return
  // This role has reached a new highest level, so the bonus of all others has changed.
  for (const other of realm.playersInGame) {
    if (other === player) continue
    sendWorldLevel(other)
    sendAttributes(other)
  }
})

/** Sends players their own data and lets them raise their rank title. */
export function ownPlayer(realm: Realm) {
  realm.on(SelfDataRequest, (player) => {
    sendWorldLevel(player)
    sendBuffs(player.role)
    sendAttributes(player)
    sendSkills(player)
    sendCounts(player)
  })

  sendEveryDay(realm, sendCounts)

  realm.on(TouXianLevelUpRequest, (player, { way }) => {
    const { role } = player
    const next = realm.templates.touxianTemplateList.getTempInfo(role.touXian + 1)
    if (!next || way !== TouXianPayment.tokens) return
    const [fightValue = 0, itemId = 0, count = 0] = next.condition
    const bag = bagOf(role)
    if (role.fightValue < fightValue || !bag.take(itemId, count)) return
    bag.send(player)
    role.touXian++
    sendAttributes(player)
    // Others see it beside the name.
    const sceneRole = sceneRoleOf(role)
    if (sceneRole.isThere) sceneRole.scene.roles.showAgain(sceneRole)
  })

  realm.on(FunctionOpenRequest, (player, { type }) => player.send(FunctionOpenAnswer, { type }))
  realm.on(ShengQiRequest, (player, { type }) => {
    const isKnown = realm.templates.shengQiTemplateList.getInfo(type) !== undefined
    player.send(ShengQiAnswer, { levels: isKnown ? [{ type, level: 1 }] : [] })
  })
}
