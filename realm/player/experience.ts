import { ExpAnswer, RoleLevelAnswer } from '../../src/net/player/playerMessages'
import type { Player } from '../Player'
import { tellSkills } from '../skill/skills'

export function gainExp(player: Player, amount: number, isFromMonster = false) {
  const { role } = player
  if (amount <= 0) return
  role.exp += amount
  player.send(ExpAnswer, { exp: role.exp, isFromMonster })
  const { records } = role.realm.templates.playerLevelTemplateList
  const reached = [...records.values()].filter(({ totalExp }) => totalExp <= role.exp)
  const level = Math.max(role.level, ...reached.map((row) => row.level))
  if (level > role.level) raise(player, level)
}

function raise(player: Player, level: number) {
  const { role } = player
  role.level = level
  role.levelUpTime = Math.floor(role.realm.now() / 1000)
  const [, totalHp = 0] = role.attributes
  player.send(RoleLevelAnswer, { ...role, roleId: role.roleId, totalHp, hp: totalHp })
  tellSkills(player)
}
