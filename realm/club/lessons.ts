import { ClubInfo } from '../../src/data/club/ClubInfo'
import { GongfaAnswer, GongfaRequest, GongfaUpRequest } from '../../src/net/club/clubGoodsMessages'
import type { Player } from '../Player'
import { onGrow, sendAttributes } from '../player/growth'
import type { Realm } from '../Realm'
import { keepForRoles } from '../Role'
import { clubOf, contribute, standingOf } from './Club'

/** Skill levels by attribute. */
const gongfaOf = keepForRoles(() => new Map<number, number>())
onGrow((role) => {
  const { gongfaTemplateList } = role.realm.templates
  return [...gongfaOf(role)].map(([id, level]) => {
    return { id, value: gongfaTemplateList.getItem(level)?.propList[id] ?? 0 }
  })
})

/** Skills that members learn for contribution points. */
export function lessons(realm: Realm) {
  const { gongfaTemplateList, costTemplateList } = realm.templates

  const send = (player: Player) => player.send(GongfaAnswer, { levels: gongfaOf(player.role) })
  realm.onEnter(send)
  realm.on(GongfaRequest, send)
  realm.on(GongfaUpRequest, (player, { attributeId }) => {
    const { role } = player
    const levels = gongfaOf(role)
    const level = (levels.get(attributeId) ?? 0) + 1
    const cost = gongfaTemplateList.getItem(level)?.cost
    const { gongfaAttrIdList, tableAttrIdList } = new ClubInfo()
    const needed = costTemplateList.getCostInfo(tableAttrIdList[gongfaAttrIdList.indexOf(attributeId)] ?? 0)
    if (!clubOf(role) || cost === undefined || !needed || role.level < needed.value) return
    if (standingOf(role).contribution < cost) return
    levels.set(attributeId, level)
    contribute(role, -cost)
    send(player)
    sendAttributes(player)
  })
}
