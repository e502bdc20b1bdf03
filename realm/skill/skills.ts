import { SkillsAnswer } from '../../src/net/player/playerMessages'
import type { Player } from '../Player'
import type { Role } from '../Role'

interface Skill {
  id: number
  level: number
}

/** Roles learn by themselves: each skill of their career as soon as their level allows it. */
export function skillsOf({ career, level, realm }: Role): Skill[] {
  const { skillTemplateList } = realm.templates
  const ids = [skillTemplateList.getDefaultSkillId(career) ?? 0, ...skillTemplateList.getSkillListByCareer(career)]
  return ids.flatMap((id) => {
    const levels = skillTemplateList.getSkill(id)?.levels.filter(({ useLevel }) => useLevel <= level) ?? []
    return levels.length ? [{ id, level: Math.max(...levels.map((row) => row.level)) }] : []
  })
}

/** Leaves out the `known` ones: they may be cooling down, and would be ready at once. */
export function tellSkills(player: Player, { known = [] }: { known?: readonly Skill[] } = {}) {
  const isNew = ({ id, level }: Skill) => !known.some((one) => one.id === id && one.level === level)
  const skills = skillsOf(player.role).filter(isNew)
  if (!skills.length) return
  player.send(SkillsAnswer, { skills: skills.map(({ id, level }) => ({ id, state: { lastUseTime: 0, level } })) })
}
