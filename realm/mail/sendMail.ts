import { MailRecord, MailUpdateAnswer } from '../../src/net/mail/mailMessages'
import type { IdentifiedItem } from '../../src/net/wire/IdentifiedItem'
import { bagOf } from '../bag/bagOf'
import { keepForRoles, type Role } from '../Role'

export const VALID_HOURS = 7 * 24
/** Above this number, the oldest mail without attachments is deleted. */
const MAX_MAILS = 100
/** The mailbox shows this many gifts of a mail. Each currency counts as one. */
const MAX_GIFTS = 5
/** The limit for each currency, in the purse and in mails. Messages cannot hold more. */
export const MAX_MONEY = 2 ** 31 - 1

export interface Reward {
  templateId: number
  count: number
  isBound?: boolean
  /** The lines of equipment that the player has seen before. */
  rollProperties?: IdentifiedItem['rollProperties']
}
interface Letter {
  title: string
  content: string
  /** The sender. Left out for messages of the game itself. */
  from?: Role
  items?: readonly Reward[]
  coins?: number
  ingots?: number
  boundIngots?: number
}

/** The mails of a role by id, oldest first. */
export const boxOf = keepForRoles(() => new Map<number, MailRecord>())
let lastId = 0

export const holdsAnything = ({ attachState, items, coins, ingots, boundIngots }: MailRecord) =>
  attachState === 0 && items.length + coins + ingots + boundIngots > 0

/** Whether the mailbox is full of attachments. Mails with attachments are never deleted. */
export const hasFullBox = (role: Role) => [...boxOf(role).values()].filter(holdsAnything).length >= MAX_MAILS

/** Sends a mail from a player or the game. The receiver may be offline. A long list of gifts takes several mails. */
export function sendMail(to: Role, { items = [], ...letter }: Letter) {
  const { coins, ingots, boundIngots, ...words } = letter
  const first = MAX_GIFTS - [coins, ingots, boundIngots].filter(Boolean).length
  putIntoBox(to, { ...letter, items: items.slice(0, first) })
  for (let sent = first; sent < items.length; sent += MAX_GIFTS) {
    putIntoBox(to, { ...words, items: items.slice(sent, sent + MAX_GIFTS) })
  }
}

function putIntoBox(to: Role, { from, items = [], coins = 0, ingots = 0, boundIngots = 0, ...words }: Letter) {
  const mail = new MailRecord({
    ...words,
    coins,
    ingots,
    boundIngots,
    extraCode: 0,
    extraId: from?.roleId ?? 0,
    extraText: from?.roleName ?? '',
    sendTime: to.realm.seconds,
    remainTime: 0,
    read: false,
    attachState: 0,
    type: 0,
    validHours: VALID_HOURS,
    items: items.map((item) => makeGift(to, item)),
  })
  const id = ++lastId
  const box = boxOf(to)
  const changes: { id: number; mail: MailRecord | undefined }[] = [{ id, mail }]
  const [emptied = 0] = [...box].find(([, one]) => !holdsAnything(one)) ?? []
  if (box.size >= MAX_MAILS && box.delete(emptied)) changes.push({ id: emptied, mail: undefined })
  box.set(id, mail)
  to.player?.send(MailUpdateAnswer, { mails: changes })
}

const makeGift = (to: Role, { templateId, count, isBound = false, rollProperties }: Reward) =>
  bagOf(to).make(templateId, { count, isBound, ...(rollProperties && { rollProperties }) })

/** Finds the latest mail of the game with this title whose attachments were not taken yet. */
const findOpen = (to: Role, title: string) =>
  [...boxOf(to)].findLast(([, mail]) => mail.title === title && !mail.extraId && !mail.attachState) ?? []

const FULL_BAG = '背包已满'
/**
 * Mails items that do not fit into the bag. They join the latest such mail while it has room, because a role may gather
 * for hours.
 */
export function mailOverflow(to: Role, items: readonly Reward[]) {
  const [id = 0, mail] = findOpen(to, FULL_BAG)
  const left = items.filter((item) => !mail || !joinMail(to, mail, item))
  if (mail && left.length < items.length) {
    mail.sendTime = to.realm.seconds
    to.player?.send(MailUpdateAnswer, { mails: [{ id, mail }] })
  }
  if (left.length) sendMail(to, { title: FULL_BAG, content: '这些物品放不进背包，请整理后领取。', items: left })
}
/** Returns false if the mail has no room for the item. */
function joinMail(to: Role, { items }: MailRecord, item: Reward) {
  const { templateId, count, isBound = false } = item
  const most = bagOf(to).templateOf(item)?.maxCount ?? 1
  const stack = items.find(
    (other) => other.templateId === templateId && other.isBound === isBound && other.count + count <= most,
  )
  if (stack) stack.count += count
  else if (items.length < MAX_GIFTS) items.push(makeGift(to, item))
  else return false
  return true
}

const FULL_PURSE = '钱袋已满'
/** Mails the money that does not fit into the purse. One such mail collects everything until it is emptied. */
export function mailExcess(to: Role, money: 'coins' | 'ingots' | 'boundIngots', amount: number) {
  const [id = 0, mail] = findOpen(to, FULL_PURSE)
  if (!mail || mail[money] + amount > MAX_MONEY) {
    const content = '钱袋里放不下这些了，请花去一些后再领取。'
    return sendMail(to, { title: FULL_PURSE, content, [money]: Math.min(amount, MAX_MONEY) })
  }
  mail[money] += amount
  mail.sendTime = to.realm.seconds
  to.player?.send(MailUpdateAnswer, { mails: [{ id, mail }] })
}
