import { HOUR } from '../../src/core/utils/times'
import {
  MailDeleteAnswer,
  MailDeleteRequest,
  MailReadRequest,
  MailRecord,
  MailTakeAnswer,
  MailTakeRequest,
  MailUpdateAnswer,
} from '../../src/net/mail/mailMessages'
import { bagOf } from '../bag/bagOf'
import type { Player } from '../Player'
import { reward } from '../player/rewards'
import type { Realm } from '../Realm'
import { keepForRoles, type Role } from '../Role'

const VALID_HOURS = 7 * 24
/** From the day on which the attachments were taken. */
const HOURS_AFTER_TAKING = 3 * 24
/** All of a box fits into one message. */
const MOST_MAILS = 100

interface Letter {
  title: string
  content: string
  /** None when the game itself writes. */
  from?: Role
  items?: readonly { templateId: number; count: number }[]
  coins?: number
  ingots?: number
  boundIngots?: number
}

const boxOf = keepForRoles(() => new Map<number, MailRecord>())
let lastId = 0

/** For every feature that has something to say or to hand over; the player may be away. */
export function sendMail(
  to: Role,
  { title, content, from, items = [], coins = 0, ingots = 0, boundIngots = 0 }: Letter,
) {
  const mail = new MailRecord({
    extraCode: 0,
    extraId: from?.roleId ?? 0,
    extraText: from?.roleName ?? '',
    title,
    content,
    sendTime: to.realm.seconds,
    remainTime: 0,
    read: false,
    coins,
    ingots,
    boundIngots,
    attachState: 0,
    type: 0,
    validHours: VALID_HOURS,
    items: items.map(({ templateId, count }) => bagOf(to).make(templateId, { count })),
  })
  const id = ++lastId
  const box = boxOf(to)
  const changes: { id: number; mail: MailRecord | undefined }[] = [{ id, mail }]
  box.set(id, mail)
  const [oldest = 0] = box.keys()
  if (box.size > MOST_MAILS && box.delete(oldest)) changes.push({ id: oldest, mail: undefined })
  to.player?.send(MailUpdateAnswer, { mails: changes })
}

/** Mails are read, emptied and thrown away. */
export function mails(realm: Realm) {
  realm.onEnter((player) => {
    const box = boxOf(player.role)
    const now = realm.seconds
    for (const [id, mail] of box) if (endOf(mail) < now) box.delete(id)
    player.send(MailUpdateAnswer, { mails: [...box].map(([id, mail]) => ({ id, mail })) })
  })

  realm.on(MailReadRequest, (player, { mailId }) => {
    const mail = boxOf(player.role).get(mailId)
    if (mail) mail.read = true
  })

  realm.on(MailTakeRequest, (player, { mailIds }) => {
    const mails = mailIds.flatMap((id) => {
      const mail = boxOf(player.role).get(id)
      if (!mail || !take(player, mail)) return []
      return [{ id, attachState: mail.attachState, read: mail.read, time: mail.remainTime }]
    })
    player.send(MailTakeAnswer, { mails })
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

/** All of it, once, and only when there is room. */
function take(player: Player, mail: MailRecord) {
  const bag = bagOf(player.role)
  const { items, coins, ingots, boundIngots } = mail
  const cells = items.reduce((sum, { templateId, count }) => sum + bag.cellsFor(templateId, count), 0)
  if (!holdsAnything(mail) || cells > bag.room(1)) return false
  const { copperItemId, ingotItemId, boundIngotItemId } = player.role.realm.templates.itemTemplateList
  reward(player, [
    ...items,
    { templateId: copperItemId, count: coins },
    { templateId: ingotItemId, count: ingots },
    { templateId: boundIngotItemId, count: boundIngots },
  ])
  mail.read = true
  mail.attachState = 1
  mail.remainTime = player.role.realm.seconds
  return true
}

const holdsAnything = ({ attachState, items, coins, ingots, boundIngots }: MailRecord) =>
  attachState === 0 && items.length + coins + ingots + boundIngots > 0
const endOf = ({ remainTime, sendTime, validHours }: MailRecord) =>
  remainTime ? remainTime + HOURS_AFTER_TAKING * HOUR : sendTime + validHours * HOUR
