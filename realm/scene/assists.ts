import { MS } from '../../src/core/utils/times'
import { SkillsAnswer } from '../../src/net/player/playerMessages'
import { AssistSkillRequest } from '../../src/net/scene/fightMessages'
import { ClientMonsterDieRequest } from '../../src/net/scene/monsterMessages'
import type { Realm } from '../Realm'
import { skillsOf } from '../skill/skills'
import { strengthOf } from './reach'
import { sceneRoleOf } from './SceneRole'
import { use } from './temper'

const DURATION = 10 * MS.second

/** The assisting skill keeps off a part of all blows for a while. */
export function assists(realm: Realm) {
  const { skillTemplateList, buffTemplateList } = realm.templates

  realm.on(AssistSkillRequest, (player) => {
    const { role } = player
    const one = sceneRoleOf(role)
    const skill = skillsOf(role).find(({ id }) => skillTemplateList.isAssistSkill(id))
    const template = skill && skillTemplateList.getSkill(skill.id)
    if (!template || !one.isThere || one.isDead || !use(role, template)) return
    const { id, level } = skill
    player.send(SkillsAnswer, { skills: [{ id, state: { lastUseTime: realm.now(), level } }] })
    const shield = buffTemplateList.records.get(id)?.buffEffectId ?? 0
    one.protection = strengthOf(template, level).share
    one.setBuff(shield, true)
    realm.after(DURATION, () => {
      one.protection = 0
      one.setBuff(shield, false)
    })
  })

  // Nobody but its player has ever seen that monster.
  realm.on(ClientMonsterDieRequest, () => {})
}
