import { CATEGORYTYPE } from '../../src/data/types/CategoryType'
import { RoleTitleAnswer } from '../../src/net/scene/roleMessages'
import { TitlesAnswer, TitlesRemovedAnswer, TitleWearAnswer, TitleWearRequest } from '../../src/net/title/titleMessages'
import { onUse } from '../bag/itemUses'
import { refuse } from '../chat/notices'
import { watchClock } from '../daily/days'
import type { Player } from '../Player'
import { onGrow, sendAttributes } from '../player/growth'
import type { Realm } from '../Realm'
import { sceneRoleOf } from '../scene/SceneRole'
import { titlesOf } from './titlesOf'

/** All valid titles add attributes, not only the one that is worn. */
onGrow((role) => {
  const { titleTemplateList } = role.realm.templates
  const valid = [...titlesOf(role).endTimes].filter(([, endTime]) => !endTime || endTime > role.realm.seconds)
  return valid.flatMap(([id]) => titleTemplateList.records.get(id)?.properties ?? [])
})

/** Items give titles, some only for a few days. Players can wear one at a time. */
export function titles(realm: Realm) {
  watchClock(realm, (player) => {
    const { wornId, endTimes } = titlesOf(player.role)
    const titleIds = [...endTimes].flatMap(([id, endTime]) => (endTime && endTime <= realm.seconds ? [id] : []))
    if (!titleIds.length) return
    for (const id of titleIds) endTimes.delete(id)
    if (titleIds.includes(wornId)) wear(player, 0)
    player.send(TitlesRemovedAnswer, { titleIds })
    sendAttributes(player)
  })
  realm.onEnter((player) => {
    const { wornId, endTimes } = titlesOf(player.role)
    player.send(TitlesAnswer, {
      titles: [...endTimes].map(([id, endTime]) => ({ id, endTime, isWorn: id === wornId })),
    })
  })

  realm.on(TitleWearRequest, (player, { titleId }) => {
    if (!titleId || titlesOf(player.role).endTimes.has(titleId)) wear(player, titleId)
  })

  onUse(realm, CATEGORYTYPE.TITLE, (player, { template, count }) => {
    const { records } = realm.templates.titleTemplateList
    const title = [...records.values()].find(({ toolId }) => toolId === template.templateId)
    const { wornId, endTimes } = titlesOf(player.role)
    const known = title && endTimes.get(title.id)
    if (!title || known === 0) return refuse(player, '你已经有这个称号了')
    const used = title.time > 0 ? count : 1
    const endTime = title.time > 0 ? Math.max(realm.seconds, known ?? 0) + title.time * used : 0
    endTimes.set(title.id, endTime)
    player.send(TitlesAnswer, { titles: [{ id: title.id, endTime, isWorn: title.id === wornId }] })
    sendAttributes(player)
    return used
  })
}

function wear(player: Player, titleId: number) {
  const { role } = player
  titlesOf(role).wornId = titleId
  player.send(TitleWearAnswer, { titleId })
  sceneRoleOf(role).send(RoleTitleAnswer, { roleId: role.roleId, titleId })
}
