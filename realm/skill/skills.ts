import { SkillsAnswer } from '../../src/net/player/playerMessages'
import type { Player } from '../Player'
import { keepForRoles, type Role } from '../Role'
import { lastUseOf } from '../scene/skillStates'

interface Skill {
  id: number
  level: number
}

/** The current assist skill. Each press switches to the next one. */
export const assistOf = keepForRoles(({ realm }) => ({ id: realm.templates.skillTemplateList.assistSkills[0] ?? 0 }))

/** Returns all skills of the role. Roles learn each skill of their class when they reach its level. */
export function skillsOf(role: Role): Skill[] {
  const { career, level, realm } = role
  const { skillTemplateList } = realm.templates
  const pad = skillTemplateList.getSkillListByCareer(career)
  const own = pad.map((id) => (skillTemplateList.isAssistSkill(id) ? assistOf(role).id : id))
  const ids = [skillTemplateList.getDefaultSkillId(career) ?? 0, ...own]
  return ids.flatMap((id) => {
    const levels = skillTemplateList.getSkill(id)?.levels.filter(({ useLevel }) => useLevel <= level) ?? []
    return levels.length ? [{ id, level: Math.max(...levels.map((row) => row.level)) }] : []
  })
}

/** Sends the role's skills, except the `known` ones. */
export function sendSkills(player: Player, { known = [] }: { known?: readonly Skill[] } = {}) {
  const isNew = ({ id, level }: Skill) => !known.some((skill) => skill.id === id && skill.level === level)
  const skills = skillsOf(player.role).filter(isNew)
  if (!skills.length) return
  const { role } = player
  const { skillTemplateList } = role.realm.templates
  const lastUse = (id: number) => {
    const template = skillTemplateList.getSkill(id)
    return template ? lastUseOf(role, template) : 0
  }
  player.send(SkillsAnswer, {
    skills: skills.map(({ id, level }) => ({ id, state: { lastUseTime: lastUse(id), level } })),
  })
}
