import { DAY, HOUR } from '../../src/core/utils/times'
import {
  BuffsAnswer,
  FunctionOpenAnswer,
  FunctionOpenRequest,
  LoginDaysAnswer,
  SelfDataRequest,
  ShengQiAnswer,
  ShengQiRequest,
  TouXianLevelUpRequest,
  WorldLevelAnswer,
} from '../../src/net/player/playerMessages'
import { bagOf } from '../bag/bagOf'
import type { Realm } from '../Realm'
import type { Role } from '../Role'
import { tellSkills } from '../skill/skills'
import { tellCounts } from './counts'
import { tellAttributes } from './growth'

const EXP_BUFF = 3
/** Percent of experience for each level behind the best of the server. */
const HELP = 5

/** What a player is told of itself, and how its rank title rises. */
export function ownPlayer(realm: Realm) {
  realm.on(SelfDataRequest, (player) => {
    const { role } = player
    const age = realm.seconds - role.createTime
    player.send(LoginDaysAnswer, { days: Math.floor(age / DAY) + 1 })
    const worldLv = Math.max(...[...realm.roles.values()].map(({ level }) => level))
    player.send(WorldLevelAnswer, { worldLv, wordLvAdd: (worldLv - role.level) * HELP })
    player.send(BuffsAnswer, { buffs: buffsOf(role) })
    tellAttributes(player)
    tellSkills(player)
    tellCounts(player)
  })

  realm.on(TouXianLevelUpRequest, (player, { way }) => {
    const { role } = player
    const next = realm.templates.touxianTemplateList.getTempInfo(role.touXian + 1)
    if (!next || way !== 0) return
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

/** The world level for ever, and more experience for an hour. */
function buffsOf({ realm }: Role) {
  const { WORLD_LEVEL, records } = realm.templates.buffTemplateList
  const expBuff = [...records.values()].find(({ type }) => type === EXP_BUFF)
  const endTime = realm.seconds + HOUR
  const worldLevel = { id: WORLD_LEVEL, endTime: 0, level: 1 }
  return expBuff ? [worldLevel, { id: expBuff.templateId, endTime, level: 1 }] : [worldLevel]
}
