import { type AchieveTemplateInfo, SKILL_QUEST } from '../../src/data/tables/AchieveTemplateInfo'
import { JysgAnswer } from '../../src/net/juexue/juexueMessages'
import { huntsOf } from '../boss/bosses'
import { questOf, tellNewManuals } from '../juexue/juexue'
import type { Player } from '../Player'
import type { Realm } from '../Realm'
import { isReached } from './conditions'

/** The quest for a skill goes in stages. The first entry of each is the skill itself, which waits for the others. */
export function skillQuest(realm: Realm) {
  const entries = [...realm.templates.achieveTemplateList.byId.values()].filter(
    ({ bigtype }) => bigtype === SKILL_QUEST,
  )
  const stageOf = ({ role }: Player) => entries.filter(({ smalltype }) => smalltype === questOf(role).stage)
  const tell = (player: Player) => player.send(JysgAnswer, questOf(player.role))
  // The client only offers the quest once it knows the stage.
  realm.onEnter(tell)

  function check(player: Player) {
    const { role } = player
    const quest = questOf(role)
    const [skill, ...steps] = stageOf(player)
    const isComplete = steps.every(({ id }) => quest.doneIds.includes(id))
    const reached = [...steps.filter((step) => isReached(role, step)), ...(skill && isComplete ? [skill] : [])].filter(
      ({ id }) => !quest.doneIds.includes(id) && !quest.claimableIds.includes(id),
    )
    quest.killedBossIds = [...new Set(huntsOf(role).killed)]
    if (!reached.length) return
    quest.claimableIds.push(...reached.map(({ id }) => id))
    tell(player)
  }

  /** Returns whether there was something to claim. */
  function claim(player: Player, { id }: AchieveTemplateInfo) {
    const quest = questOf(player.role)
    const at = quest.claimableIds.indexOf(id)
    if (at < 0) return false
    quest.claimableIds.splice(at, 1)
    quest.doneIds.push(id)
    if (stageOf(player)[0]?.id === id) quest.stage++
    tell(player)
    tellNewManuals(player)
    return true
  }

  return { check, claim }
}
