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

/** The most mails in a message, which could not hold a full mailbox. */
const MAILS_PER_MESSAGE = 20
/** The mail is kept for this long after its attachments were taken. */
const HOURS_AFTER_TAKING = 3 * 24

/** Players read mails, take the attachments and delete them. */
export function mails(realm: Realm) {
  realm.onEnter((player) => {
    const box = boxOf(player.role)
    const now = realm.seconds
    for (const [id, mail] of box) {
      if (!holdsAnything(mail) && endOf(mail) < now) box.delete(id)
      // Extend mails with attachments, so that players who were away still get them.
      while (holdsAnything(mail) && endOf(mail) < now) mail.validHours += VALID_HOURS
    }
    const mails = [...box].map(([id, mail]) => ({ id, mail }))
    do player.send(MailUpdateAnswer, { mails: mails.splice(0, MAILS_PER_MESSAGE) })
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

/** Gives the player all attachments, if there is room. Returns whether it did. */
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
