import { afterEach, beforeEach, expect, it } from 'vitest'
import { CATEGORYTYPE } from '../../src/data/types/CategoryType'
import { MailUpdateAnswer } from '../../src/net/mail/mailMessages'
import { TestRealm } from '../testing/TestRealm'
import { boxOf, sendMail } from './sendMail'

const PIECES = 10
const FULL = 100

let host: TestRealm
beforeEach(async () => {
  host = await TestRealm.open()
})
afterEach(() => host.close())

it('a full box is told piece by piece, and only what holds nothing makes room', async () => {
  await host.enter()
  const role = host.newestRole
  const items = [...host.realm.templates.itemTemplateList.records.values()]
    .filter(({ category }) => category === CATEGORYTYPE.XIEZI)
    .slice(-PIECES)
    .map(({ templateId }) => ({ templateId, count: 1 }))
  const letter = { title: '背包已满', content: '这些物品放不进背包，请整理后领取。' }
  sendMail(role, letter)
  for (let i = 0; i < FULL; i++) sendMail(role, { ...letter, items })

  const again = await host.enterAgain(role)
  let told = 0
  while (told < FULL) told += (await again.next(MailUpdateAnswer)).mails.length
  expect([told, boxOf(role).size]).toEqual([FULL, FULL])
  sendMail(role, letter)
  expect((await again.next(MailUpdateAnswer)).mails).toHaveLength(1)
})
