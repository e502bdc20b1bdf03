import { CATEGORYTYPE } from '../../src/data/types/CategoryType'
import { RoleTitleAnswer } from '../../src/net/scene/roleMessages'
import { TitlesAnswer, TitleWearAnswer, TitleWearRequest } from '../../src/net/title/titleMessages'
import { onUse } from '../bag/itemUses'
import { refuse } from '../chat/notices'
import { onGrow, tellAttributes } from '../player/growth'
import type { Realm } from '../Realm'
import { sceneRoleOf } from '../scene/SceneRole'
import { titlesOf } from './titlesOf'

/** All that are owned and still hold, not only the one that is worn. */
onGrow((role) => {
  const { titleTemplateList } = role.realm.templates
  const valid = [...titlesOf(role).endTimes].filter(([, endTime]) => !endTime || endTime > role.realm.seconds)
  return valid.flatMap(([id]) => titleTemplateList.records.get(id)?.properties ?? [])
})

/** Items bring titles, of which one can be worn. */
export function titles(realm: Realm) {
  realm.onEnter((player) => {
    const { wornId, endTimes } = titlesOf(player.role)
    player.send(TitlesAnswer, {
      titles: [...endTimes].map(([id, endTime]) => ({ id, endTime, isWorn: id === wornId })),
    })
  })

  realm.on(TitleWearRequest, (player, { titleId }) => {
    const own = titlesOf(player.role)
    const endTime = titleId ? own.endTimes.get(titleId) : 0
    if (endTime === undefined || (endTime && endTime <= realm.seconds)) return
    own.wornId = titleId
    player.send(TitleWearAnswer, { titleId })
    sceneRoleOf(player.role).tell(RoleTitleAnswer, { roleId: player.role.roleId, titleId })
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
    tellAttributes(player)
    return used
  })
}
