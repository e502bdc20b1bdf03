import { beforeEach, describe, expect, it } from 'vitest'
import { TestClient } from '../../../test/client'
import { listen } from '../../../test/events'
import { app, gameData } from '../../core/app'
import { SECONDS } from '../../core/utils/times'
import { MailDeleteAnswer, MailRecord, MailTakeAnswer, MailUpdateAnswer } from '../../net/mail/mailMessages'
import { ItemRecord } from '../../net/wire/ItemRecord'
import { row } from '../tables/templateFile'
import { EVENTTYPE } from '../types/EventType'

const { common_mailItemUpdate, common_mailItemChange, common_mailListUpdate, mainmenu_mailRedDot } = EVENTTYPE

let client: TestClient
let now: number
/** Events in order. */
let announced: unknown[]

beforeEach(async () => {
  client = await TestClient.inGame()
  now = gameData.serverTime.getServerTimeSec()
  announced = []
  listen(announced, app.eventBus, common_mailItemUpdate, common_mailItemChange)
  listen(announced, gameData.mailInfo, common_mailListUpdate, mainmenu_mailRedDot)
})

const mail = (id: number, values: Partial<Parameters<typeof MailRecord.write>[1]> = {}) => ({
  id,
  mail: row(MailRecord, { sendTime: now, validHours: 7 * 24, ...values }),
})
const receive = (...mails: { id: number; mail: ReturnType<typeof mail>['mail'] | undefined }[]) =>
  client.receive(MailUpdateAnswer, { mails })
const ids = () => gameData.mailInfo.mails.map(({ id }) => id)

describe('mails', () => {
  it('are sorted, except while the mail window is open', () => {
    const { mailInfo } = gameData
    receive(mail(1, { read: true }), mail(2, { sendTime: now - 5 }), mail(3), mail(4))
    expect(ids()).toEqual([4, 3, 2, 1])
    expect(announced.slice(-2)).toEqual([mainmenu_mailRedDot, common_mailListUpdate])
    mailInfo.isOpenMailPanel = true
    announced.length = 0
    receive(mail(4, { read: true }))
    expect([ids(), announced]).toEqual([
      [4, 3, 2, 1],
      [[common_mailItemUpdate, 4], mainmenu_mailRedDot],
    ])
    receive({ id: 9, mail: undefined }, { id: 3, mail: undefined }, mail(5))
    expect(ids()).toEqual([4, 2, 1, 5])
  })

  it('contain items and money until the player takes them', () => {
    const items = [row(ItemRecord, { templateId: 1, count: 2 })]
    receive(mail(1, { items, coins: 50, boundIngots: 3 }), mail(2, { read: true }))
    receive(mail(1, { items, coins: 50, boundIngots: 3 }))
    const letter = gameData.mailInfo.getMailById(1)
    const contents = letter?.attachments.map(({ templateId, count }) => [templateId, count])
    expect(contents).toEqual([
      [1, 2],
      [100008, 3],
      [100003, 50],
    ])
    expect([letter?.itemCount, gameData.mailInfo.getUnhandledMailCount()]).toEqual([1, 1])
    announced.length = 0
    const taken = { attachState: 1, read: true, time: now }
    client.receive(MailTakeAnswer, {
      mails: [
        { id: 1, ...taken },
        { id: 9, ...taken },
      ],
    })
    expect(announced).toEqual([
      [common_mailItemChange, 1],
      mainmenu_mailRedDot,
      [common_mailItemUpdate, 1],
      mainmenu_mailRedDot,
    ])
    expect([letter?.daysLeft, gameData.mailInfo.getUnhandledMailCount()]).toEqual([3, 0])
  })

  it('are removed when the server deletes them, and the red dot is updated', () => {
    receive(mail(1), mail(2))
    announced.length = 0
    client.receive(MailDeleteAnswer, {
      mails: [
        { id: 1, isValid: false },
        { id: 2, isValid: true },
      ],
    })
    expect([ids(), announced]).toEqual([[2], [mainmenu_mailRedDot, common_mailListUpdate]])
  })

  it.each([
    ['a week after sending', { sendTime: -2 }, 5],
    ['three days after their items were taken', { sendTime: -6, remainTime: -1 }, 2],
  ])('expire %s', (_, { sendTime, remainTime }: { sendTime: number; remainTime?: number }, days) => {
    const taken = remainTime === undefined ? 0 : now + remainTime * SECONDS.day
    receive(mail(1, { sendTime: now + sendTime * SECONDS.day, remainTime: taken }))
    expect(gameData.mailInfo.getMailById(1)?.daysLeft).toBe(days)
  })
})
