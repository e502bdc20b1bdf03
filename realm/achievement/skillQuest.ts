import { BAGTYPE } from '../../src/data/bag/BagType'
import { type AchieveTemplateInfo, SKILL_QUEST } from '../../src/data/tables/AchieveTemplateInfo'
import { JysgAnswer } from '../../src/net/juexue/juexueMessages'
import { bagOf } from '../bag/bagOf'
import { bossLogOf } from '../boss/kills'
import { questOf, sendNewManuals } from '../juexue/juexue'
import type { Player } from '../Player'
import { MONSTER_EXP, onGrow, sendAttributes, WHOLE_RATE } from '../player/growth'
import type { Realm } from '../Realm'
import type { Role } from '../Role'
import type { Fighter } from '../scene/Fighter'
import { BlowOrder, onBlow } from '../scene/onBlow'
import { isOpenScene } from '../scene/openScene'
import { SceneRole } from '../scene/SceneRole'
import type { Blow } from '../scene/strike'
import { isReached } from './conditions'

/** A permanent bonus for roles that are past this stage of the quest. */
interface Gain {
  stage: number
  share: number
}
const learning: Gain = { stage: 2, share: 0.3 }
const skill: Gain = { stage: 3, share: 0.2 }
const hunting: Gain = { stage: 4, share: 0.1 }
const equipment: Gain = { stage: 5, share: 0.1 }
const gainOf = (role: Role, { stage, share }: Gain) => (questOf(role).stage > stage ? share : 0)

onGrow((role) => [{ id: MONSTER_EXP, value: gainOf(role, learning) * WHOLE_RATE }])
onBlow({ extraDamage, order: BlowOrder.buffs, isForPartner: false })
function extraDamage(attacker: Fighter, target: Fighter, _blow: Blow, damage: number) {
  if (!(attacker instanceof SceneRole)) return 0
  const { role } = attacker
  return damage * (gainOf(role, skill) + (target.isHeavy && isOpenScene(target.scene) ? gainOf(role, hunting) : 0))
}
onGrow((role) => {
  const share = gainOf(role, equipment)
  const bag = bagOf(role)
  const pieces = share ? bag.in(BAGTYPE.worn) : []
  const base = pieces.flatMap((item) => bag.templateOf(item)?.baseProperties ?? [])
  return base.map(({ id, value }) => ({ id, value: Math.floor(value * share) }))
})

/**
 * The quest for a skill has several stages. The first entry of each stage is the skill itself, which can be claimed
 * once the others are done.
 */
export function skillQuest(realm: Realm) {
  const entries = [...realm.templates.achieveTemplateList.byId.values()].filter(
    ({ bigtype }) => bigtype === SKILL_QUEST,
  )
  const stageOf = ({ role }: Player) => entries.filter(({ smalltype }) => smalltype === questOf(role).stage)
  const send = (player: Player) => player.send(JysgAnswer, questOf(player.role))
  // The client offers the quest only after it has received the stage.
  realm.onEnter(send)

  function check(player: Player) {
    const { role } = player
    const quest = questOf(role)
    const [skill, ...steps] = stageOf(player)
    const isComplete = steps.every(({ id }) => quest.doneIds.includes(id))
    const reached = [...steps.filter((step) => isReached(role, step)), ...(skill && isComplete ? [skill] : [])].filter(
      ({ id }) => !quest.doneIds.includes(id) && !quest.claimableIds.includes(id),
    )
    quest.killedBossIds = [...new Set(bossLogOf(role).killed)]
    if (!reached.length) return
    quest.claimableIds.push(...reached.map(({ id }) => id))
    send(player)
  }

  /** Returns whether there was anything to claim. */
  function claim(player: Player, { id }: AchieveTemplateInfo) {
    const quest = questOf(player.role)
    const at = quest.claimableIds.indexOf(id)
    if (at < 0) return false
    quest.claimableIds.splice(at, 1)
    quest.doneIds.push(id)
    if (stageOf(player)[0]?.id === id) quest.stage++
    send(player)
    // The last task makes the skill claimable, and a new stage may have tasks that are done already.
    check(player)
    sendNewManuals(player)
    sendAttributes(player)
    return true
  }

  return { check, claim }
}
