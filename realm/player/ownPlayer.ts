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
import { tellEveryDay } from '../daily/days'
import type { Player } from '../Player'
import type { Realm } from '../Realm'
import type { Role } from '../Role'
import { tellSkills } from '../skill/skills'
import { onBuffs, tellBuffs } from './buffs'
import { tellCounts } from './counts'
import { MONSTER_EXP, onGrow, tellAttributes, WHOLE_RATE } from './growth'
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
const tellWorldLevel = (player: Player) => player.send(WorldLevelAnswer, worldLevelFor(player.role))
onRise((player) => {
  const { realm, level } = player.role
  tellWorldLevel(player)
  if (level < worldLevelFor(player.role).worldLv) return
  // This role has reached a new highest level, so the bonus of all others has changed.
  for (const other of realm.playersInGame) {
    if (other === player) continue
    tellWorldLevel(other)
    tellAttributes(other)
  }
})

/** Sends players their own data and lets them raise their rank title. */
export function ownPlayer(realm: Realm) {
  realm.on(SelfDataRequest, (player) => {
    tellWorldLevel(player)
    tellBuffs(player.role)
    tellAttributes(player)
    tellSkills(player)
    tellCounts(player)
  })

  tellEveryDay(realm, tellCounts)

  realm.on(TouXianLevelUpRequest, (player, { way }) => {
    const { role } = player
    const next = realm.templates.touxianTemplateList.getTempInfo(role.touXian + 1)
    if (!next || way !== TouXianPayment.tokens) return
    const [fightValue = 0, itemId = 0, count = 0] = next.condition
    const bag = bagOf(role)
    if (role.fightValue < fightValue || !bag.take(itemId, count)) return
    bag.tell(player)
    role.touXian++
    tellAttributes(player)
  })

  realm.on(FunctionOpenRequest, (player, { type }) => player.send(FunctionOpenAnswer, { type }))
  realm.on(ShengQiRequest, (player, { type }) => {
    const isKnown = realm.templates.shengQiTemplateList.getInfo(type) !== undefined
    player.send(ShengQiAnswer, { levels: isKnown ? [{ type, level: 1 }] : [] })
  })
}
