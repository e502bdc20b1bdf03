import { ExchangeRequest } from '../../src/net/welfare/welfareMessages'
import { bagOf } from '../bag/bagOf'
import { refuse } from '../chat/notices'
import type { Realm } from '../Realm'

/** What the scrolls of the secret realm are exchanged for. */
export function scrolls(realm: Realm) {
  realm.on(ExchangeRequest, (player, { id, count }) => {
    const offer = realm.templates.timedActivityTemplateList.getRecord(id)
    const [[material = 0, , price = 0] = []] = offer?.materialIds ?? []
    const [[templateId = 0] = []] = offer?.exchangeItems ?? []
    const bag = bagOf(player.role)
    if (!price || count < 1) return
    if (!bag.hasRoomFor([{ templateId, count }])) return refuse(player, '背包空间不足')
    if (!bag.take(material, price * count)) return refuse(player, '兑换材料不足')
    bag.give(templateId, count)
    bag.tell(player)
  })
}
