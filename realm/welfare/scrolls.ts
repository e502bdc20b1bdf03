import { ExchangeRequest } from '../../src/net/welfare/welfareMessages'
import { bagOf } from '../bag/bagOf'
import { refuse } from '../chat/notices'
import { ageOf } from '../daily/days'
import type { Realm } from '../Realm'

/** The type of offers that start on a certain day after the role was created. */
const OF_THE_ROLE = 2

/** Players exchange the scrolls of the secret realm for items. */
export function scrolls(realm: Realm) {
  realm.on(ExchangeRequest, (player, { id, count }) => {
    const offer = realm.templates.timedActivityTemplateList.getRecord(id)
    const [[material = 0, , price = 0] = []] = offer?.materialIds ?? []
    const [[templateId = 0] = []] = offer?.exchangeItems ?? []
    const bag = bagOf(player.role)
    if (!offer || !price || count < 1) return
    const { openKind, openValue } = offer
    const day = ageOf(player.role)
    if (openKind === OF_THE_ROLE && day < openValue) return refuse(player, `来到江湖的第${openValue}天起可以兑换`)
    if (!bag.hasRoomFor([{ templateId, count }])) return refuse(player, '背包空间不足')
    if (!bag.take(material, price * count)) return refuse(player, '兑换材料不足')
    bag.give(templateId, count)
    bag.send(player)
  })
}
