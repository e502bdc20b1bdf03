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
import { tellEveryDay } from '../daily/days'
import type { Realm } from '../Realm'
import { tellSkills } from '../skill/skills'
import { onBuffs, tellBuffs } from './buffs'
import { tellCounts } from './counts'
import { tellAttributes } from './growth'

/** Percent of experience for each level behind the best of the server. */
const HELP = 0.5

onBuffs(({ realm }) => [{ id: realm.templates.buffTemplateList.WORLD_LEVEL, endTime: 0, level: 1 }])

/** What a player is told of itself, and how its rank title rises. */
export function ownPlayer(realm: Realm) {
  realm.on(SelfDataRequest, (player) => {
    const { role } = player
    const worldLv = Math.max(...[...realm.roles.values()].map(({ level }) => level))
    player.send(WorldLevelAnswer, { worldLv, wordLvAdd: Math.floor((worldLv - role.level) * HELP) })
    tellBuffs(role)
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
