import { beforeEach, expect, it } from 'vitest'
import { MS } from '../../src/core/utils/times'
import { BAGTYPE } from '../../src/data/bag/BagType'
import { CATEGORYTYPE } from '../../src/data/types/CategoryType'
import { MailDeleteRequest, MailTakeAnswer, MailTakeRequest, MailUpdateAnswer } from '../../src/net/mail/mailMessages'
import { bagOf } from '../bag/bagOf'
import type { Player } from '../Player'
import { reward } from '../player/rewards'
import { TestRealm } from '../testing/TestRealm'
import { boxOf, type Reward, sendMail } from './sendMail'

const FLOWER = 250_101
const MAX_GIFTS = 5
const FULL = 100

let host: TestRealm
beforeEach(async () => {
  host = await TestRealm.open()
})

/** Pieces of equipment, which need more bytes than other items. */
const shoes = (count: number) =>
  [...host.realm.templates.itemTemplateList.records.values()]
    .filter(({ category }) => category === CATEGORYTYPE.XIEZI)
    .slice(-count)
    .map(({ templateId }) => ({ templateId, count: 1 }))

it('spreads gifts over several mails, because the mailbox shows five of each', async () => {
  await host.enter()
  const role = host.newestRole
  boxOf(role).clear()
  sendMail(role, { title: '久别重逢', content: '', items: shoes(9), coins: 10, ingots: 10 })
  const mails = [...boxOf(role).values()]
  expect(mails.map(({ items, coins, ingots }) => [items.length, coins, ingots])).toEqual([
    [3, 10, 10],
    [5, 0, 0],
    [1, 0, 0],
  ])
})

it('sends a full mailbox in parts, and deletes only mails without attachments', async () => {
  await host.enter()
  const role = host.newestRole
  const items = shoes(MAX_GIFTS)
  const letter = { title: '背包已满', content: '这些物品放不进背包，请整理后领取。' }
  boxOf(role).clear()
  sendMail(role, letter)
  for (let i = 0; i < FULL; i++) sendMail(role, { ...letter, items })

  const again = await host.enterAgain(role)
  let received = 0
  while (received < FULL) received += (await again.next(MailUpdateAnswer)).mails.length
  expect([received, boxOf(role).size]).toEqual([FULL, FULL])
  sendMail(role, letter)
  expect((await again.next(MailUpdateAnswer)).mails).toHaveLength(1)
})

it('items that do not fit into the bag share a mail until it is full or emptied', async () => {
  const visitor = await host.enter()
  const role = host.newestRole
  role.warehouseCapacity = 0
  boxOf(role).clear()
  const player = role.player as Player
  const give = (...rewards: Reward[]) => reward(player, rewards)
  const counts = () => [...boxOf(role).values()].map(({ items }) => items.map(({ count }) => count))
  const flower = { templateId: FLOWER, count: 1 }
  for (let i = 0; i < 3; i++) give(flower)
  give(...shoes(5))
  expect(counts()).toEqual([[3, 1, 1, 1, 1], [1]])
  role.warehouseCapacity = 100
  visitor.send(MailTakeRequest, { mailIds: [...boxOf(role).keys()] })
  await visitor.next(MailTakeAnswer)
  role.warehouseCapacity = 0
  give({ ...flower, isBound: true })
  expect(counts().slice(2)).toEqual([[1]])
})

it('attachments stay until the bag has room, and can be taken once', async () => {
  const visitor = await host.enter()
  const role = host.newestRole
  const bag = bagOf(role)
  while (bag.room(BAGTYPE.main)) bag.put(FLOWER, { bagType: BAGTYPE.main, count: 1, isBound: true })
  const money = { coins: 10, ingots: 20, boundIngots: 30 }
  sendMail(role, { title: '背包已满', content: '', items: [{ templateId: FLOWER, count: 2 }], ...money })
  const { tb, yb, bindYb } = role.money
  const mailId = [...boxOf(role).keys()].at(-1) ?? 0
  const take = async () => {
    visitor.send(MailTakeRequest, { mailIds: [mailId, mailId] })
    const { mails } = await visitor.next(MailTakeAnswer)
    return [mails.length, role.money.tb - tb, role.money.yb - yb, role.money.bindYb - bindYb]
  }
  const full = await take()
  visitor.send(MailDeleteRequest, { mailIds: [mailId] })
  bag.take(FLOWER, 1)
  expect([full, await take(), await take()]).toEqual([
    [0, 0, 0, 0],
    [1, 10, 20, 30],
    [0, 10, 20, 30],
  ])
})

it('a mail with attachments does not expire while the player is away', async () => {
  const visitor = await host.enter()
  const role = host.newestRole
  boxOf(role).clear()
  const letter = { title: '货物已售出', content: '' }
  sendMail(role, letter)
  sendMail(role, { ...letter, ingots: 500 })
  visitor.close()
  await expect.poll(() => role.player).toBeUndefined()
  host.pass(30 * MS.day)
  await host.enterAgain(role)
  expect([...boxOf(role).values()].map(({ ingots }) => ingots)).toEqual([500])
})

it('equipment arrives with the lines that the mail has shown', async () => {
  const visitor = await host.enter()
  const role = host.newestRole
  const { records } = host.realm.templates.itemTemplateList
  const shoes = [...records.values()].findLast(({ category }) => category === CATEGORYTYPE.XIEZI)
  const templateId = shoes?.templateId ?? 0
  sendMail(role, { title: '', content: '', items: [{ templateId, count: 1 }] })
  const [mailId = 0, letter] = [...boxOf(role)].at(-1) ?? []
  visitor.send(MailTakeRequest, { mailIds: [mailId] })
  await visitor.next(MailTakeAnswer)
  const lines = bagOf(role).in(BAGTYPE.main).at(-1)?.rollProperties
  expect(lines?.length).toBeGreaterThan(1)
  expect(lines).toEqual(letter?.items[0]?.rollProperties)
})
