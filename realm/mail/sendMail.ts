import { MailRecord, MailUpdateAnswer } from '../../src/net/mail/mailMessages'
import { bagOf } from '../bag/bagOf'
import { keepForRoles, type Role } from '../Role'

const VALID_HOURS = 7 * 24
/** From then on, the oldest one that holds nothing makes room. */
const MOST_MAILS = 100

interface Letter {
  title: string
  content: string
  /** None when the game itself writes. */
  from?: Role
  items?: readonly { templateId: number; count: number; isBound?: boolean }[]
  coins?: number
  ingots?: number
  boundIngots?: number
}

/** The mails of a role by id, the oldest first. */
export const boxOf = keepForRoles(() => new Map<number, MailRecord>())
let lastId = 0

export const holdsAnything = ({ attachState, items, coins, ingots, boundIngots }: MailRecord) =>
  attachState === 0 && items.length + coins + ingots + boundIngots > 0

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
    items: items.map(({ templateId, count, isBound = false }) => bagOf(to).make(templateId, { count, isBound })),
  })
  const id = ++lastId
  const box = boxOf(to)
  const changes: { id: number; mail: MailRecord | undefined }[] = [{ id, mail }]
  const [emptied = 0] = [...box].find(([, one]) => !holdsAnything(one)) ?? []
  if (box.size >= MOST_MAILS && box.delete(emptied)) changes.push({ id: emptied, mail: undefined })
  box.set(id, mail)
  to.player?.send(MailUpdateAnswer, { mails: changes })
}
