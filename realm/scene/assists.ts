import { MS } from '../../src/core/utils/times'
import { SkillsAnswer } from '../../src/net/player/playerMessages'
import { AssistSkillRequest } from '../../src/net/scene/fightMessages'
import { ClientMonsterDieRequest } from '../../src/net/scene/monsterMessages'
import type { Realm } from '../Realm'
import { assistOf, skillsOf } from '../skill/skills'
import { addBuff, BUFF } from './fighterBuffs'
import { strengthOf } from './reach'
import { type SceneRole, sceneRoleOf } from './SceneRole'
import { use } from './skillStates'

/** Milliseconds for which an effect lasts. */
const DURATION = 10 * MS.second
/** Milliseconds for which a role that runs away is hidden. */
const HIDING_TIME = 2 * MS.second

type Assist = (sceneRole: SceneRole, share: number) => { everySecond?: () => void; atEnd?: () => void }

const shield: Assist = (sceneRole, share) => {
  sceneRole.protection = share
  return {
    atEnd: () => {
      sceneRole.protection = 0
    },
  }
}
const haste: Assist = (sceneRole, share) => {
  const setHaste = (more: number) => {
    sceneRole.haste = more
    sceneRole.sendStyle()
  }
  setHaste(share)
  addBuff(sceneRole, BUFF.hiding, HIDING_TIME)
  return { atEnd: () => setHaste(0) }
}
const recovery: Assist = (sceneRole, share) => ({
  everySecond: () => {
    sceneRole.restoreLife((sceneRole.maxHp * share * MS.second) / DURATION)
    sceneRole.sendHp()
  },
})
/** Effects in the order of `assistSkills`. */
const effects = [shield, haste, recovery]

/** Each press of the assist skill switches to the next of three and starts its effect. */
export function assists(realm: Realm) {
  const { skillTemplateList } = realm.templates
  const { assistSkills } = skillTemplateList

  realm.on(AssistSkillRequest, (player) => {
    const { role } = player
    const sceneRole = sceneRoleOf(role)
    const assist = assistOf(role)
    const known = skillsOf(role).find(({ id }) => id === assist.id)
    const next = (assistSkills.indexOf(assist.id) + 1) % assistSkills.length
    const template = skillTemplateList.getSkill(assistSkills[next] ?? 0)
    if (!known || !template || !sceneRole.isThere || sceneRole.isDead || !use(role, template)) return
    const { level } = known
    const { templateId: id } = template
    assist.id = id
    player.send(SkillsAnswer, {
      skills: [
        { id: known.id, state: undefined },
        { id, state: { lastUseTime: realm.now(), level } },
      ],
    })
    const effect = effects[next]?.(sceneRole, strengthOf(template, level).share)
    addBuff(sceneRole, id, DURATION, effect)
  })

  // Nothing to do: only this player's client knows that monster.
  realm.on(ClientMonsterDieRequest, () => {})
}
