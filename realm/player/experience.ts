import { COMPANY_GAIN } from '../../src/data/team/teamRules'
import { NoticeValue } from '../../src/net/notice/noticeParam'
import { ExpAnswer, RoleLevelAnswer } from '../../src/net/player/playerMessages'
import { announce, linkTo, NoticeKind } from '../chat/notices'
import type { Player } from '../Player'
import type { Role } from '../Role'
import { sceneRoleOf } from '../scene/SceneRole'
import { sendSkills, skillsOf } from '../skill/skills'
import { companionsOf } from '../team/Team'
import { RoleAttribute, sendAttributes, WHOLE_RATE } from './growth'
import { announceRise } from './onRise'

/** Every tenth level is announced to all players. */
const MILESTONE = 10

/** Returns the experience from a monster, including the bonuses of the role and its team. */
export function expFromMonster(role: Role, exp: number) {
  const ownShare = 1 + (role.attributes[RoleAttribute.monsterExp] ?? 0) / WHOLE_RATE
  const teamShare = 1 + (companionsOf(role).length * COMPANY_GAIN) / 100
  return Math.floor(exp * ownShare * teamShare)
}

export function gainExp(player: Player, amount: number, isFromMonster = false) {
  const { role } = player
  if (amount <= 0) return
  role.exp += amount
  player.send(ExpAnswer, { exp: role.exp, isFromMonster })
  const { records } = role.realm.templates.playerLevelTemplateList
  const reached = [...records.values()].filter(({ totalExp }) => totalExp <= role.exp)
  const level = Math.max(role.level, ...reached.map((row) => row.level))
  if (level > role.level) raiseLevel(player, level)
}

function raiseLevel(player: Player, level: number) {
  const { role } = player
  const known = skillsOf(role)
  const levelBefore = role.level
  if (Math.floor(level / MILESTONE) > Math.floor(role.level / MILESTONE)) {
    announce(role.realm.playersInGame, NoticeKind.level, linkTo(role), { type: NoticeValue.level, value: level })
  }
  role.level = level
  role.levelUpTime = role.realm.seconds
  sendAttributes(player)
  const sceneRole = sceneRoleOf(role)
  if (!sceneRole.isDead) sceneRole.heal()
  sceneRole.send(RoleLevelAnswer, { ...role, roleId: role.roleId, totalHp: sceneRole.maxHp, hp: sceneRole.hp })
  sendSkills(player, { known })
  announceRise(player, levelBefore)
}
