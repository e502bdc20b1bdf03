import { SkillsAnswer } from '../../src/net/player/playerMessages'
import type { Player } from '../Player'
import type { Role } from '../Role'

/** Roles learn by themselves: each skill of their career as soon as their level allows it. */
function skillsOf({ career, level, realm }: Role) {
  const { skillTemplateList } = realm.templates
  const ids = [skillTemplateList.getDefaultSkillId(career) ?? 0, ...skillTemplateList.getSkillListByCareer(career)]
  return ids.flatMap((id) => {
    const levels = skillTemplateList.getSkill(id)?.levels.filter(({ useLevel }) => useLevel <= level) ?? []
    return levels.length ? [{ id, level: Math.max(...levels.map((row) => row.level)) }] : []
  })
}

export function tellSkills(player: Player) {
  const skills = skillsOf(player.role).map(({ id, level }) => ({ id, state: { lastUseTime: 0, level } }))
  player.send(SkillsAnswer, { skills })
}
