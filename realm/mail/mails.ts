import { SECONDS } from '../../src/core/utils/times'
import { ITEMGETTYPE } from '../../src/data/types/ItemGetType'
import {
  MailDeleteAnswer,
  MailDeleteRequest,
  MailReadRequest,
  type MailRecord,
  MailTakeAnswer,
  MailTakeRequest,
  MailUpdateAnswer,
} from '../../src/net/mail/mailMessages'
import { refuse } from '../chat/notices'
import type { Player } from '../Player'
import { hasRoomFor, reward } from '../player/rewards'
import type { Realm } from '../Realm'
import { boxOf, holdsAnything, VALID_HOURS } from './sendMail'

/** In one message: mails, and what they hold. */
const [PORTION, MOST_ITEMS] = [20, 400]
/** From the day on which the attachments were taken. */
const HOURS_AFTER_TAKING = 3 * 24

/** Mails are read, emptied and thrown away. */
export function mails(realm: Realm) {
  realm.onEnter((player) => {
    const box = boxOf(player.role)
    const now = realm.seconds
    for (const [id, mail] of box) {
      if (!holdsAnything(mail) && endOf(mail) < now) box.delete(id)
      // Whoever was away still gets what it holds.
      while (holdsAnything(mail) && endOf(mail) < now) mail.validHours += VALID_HOURS
    }
    const mails = [...box].map(([id, mail]) => ({ id, mail }))
    do player.send(MailUpdateAnswer, { mails: mails.splice(0, portionOf(mails)) })
    while (mails.length)
  })

  realm.on(MailReadRequest, (player, { mailId }) => {
    const mail = boxOf(player.role).get(mailId)
    if (mail) mail.read = true
  })

  realm.on(MailTakeRequest, (player, { mailIds }) => {
    const box = boxOf(player.role)
    const mails = mailIds.flatMap((id) => {
      const mail = box.get(id)
      if (!mail || !take(player, mail)) return []
      return [{ id, attachState: mail.attachState, read: mail.read, time: mail.remainTime }]
    })
    player.send(MailTakeAnswer, { mails })
    const left = mailIds.flatMap((id) => box.get(id) ?? [])
    if (left.some(holdsAnything)) refuse(player, '背包空间不足')
  })

  realm.on(MailDeleteRequest, (player, { mailIds }) => {
    const box = boxOf(player.role)
    for (const id of mailIds) {
      const mail = box.get(id)
      if (mail && !holdsAnything(mail)) box.delete(id)
    }
    player.send(MailDeleteAnswer, { mails: mailIds.map((id) => ({ id, isValid: box.has(id) })) })
  })
}

/** How many of them fit into a message. */
function portionOf(mails: readonly { mail: MailRecord }[]) {
  let items = 0
  const end = mails.findIndex(({ mail }, i) => {
    items += mail.items.length
    return i > 0 && items > MOST_ITEMS
  })
  return Math.min(PORTION, end < 0 ? PORTION : end)
}

/** All of it, once, and only when there is room. */
function take(player: Player, mail: MailRecord) {
  const { items, coins, ingots, boundIngots } = mail
  if (!holdsAnything(mail) || !hasRoomFor(player.role, items)) return false
  mail.read = true
  mail.attachState = 1
  mail.remainTime = player.role.realm.seconds
  const { copperItemId, ingotItemId, boundIngotItemId } = player.role.realm.templates.itemTemplateList
  const money = [
    { templateId: copperItemId, count: coins },
    { templateId: ingotItemId, count: ingots },
    { templateId: boundIngotItemId, count: boundIngots },
  ]
  reward(player, [...items, ...money], ITEMGETTYPE.MAIL)
  return true
}

const endOf = ({ remainTime, sendTime, validHours }: MailRecord) =>
  remainTime ? remainTime + HOURS_AFTER_TAKING * SECONDS.hour : sendTime + validHours * SECONDS.hour
