import { beforeEach, expect, it } from 'vitest'
import { places } from '../../../content/tables/places'
import { TestClient } from '../../../test/client'
import { app, gameData } from '../../core/app'
import { MS } from '../../core/utils/times'
import { row } from '../../data/tables/templateFile'
import { CATEGORYTYPE } from '../../data/types/CategoryType'
import { EVENTTYPE } from '../../data/types/EventType'
import { GUIDECLICKTYPE } from '../../data/types/GuideClickType'
import { MODULETYPE } from '../../data/types/ModuleType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import {
  MailDeleteAnswer,
  MailDeleteRequest,
  MailReadRequest,
  MailRecord,
  MailTakeAnswer,
  MailTakeRequest,
  MailUpdateAnswer,
} from '../../net/mail/mailMessages'
import { ItemRecord } from '../../net/wire/ItemRecord'
import { ItemGrid } from '../../ui/grids/ItemGrid'

const WINE = 200_201

let client: TestClient
beforeEach(async () => {
  client = await TestClient.onMap(places.town, { level: 60, warehouseCapacity: 100 })
})

type Mail = Partial<Parameters<typeof MailRecord.write>[1]>
const receive = (...mails: (Mail & { id: number })[]) => {
  const sendTime = gameData.serverTime.getServerTimeSec()
  client.receive(MailUpdateAnswer, {
    mails: mails.map(({ id, ...mail }) => ({
      id,
      mail: row(MailRecord, { title: `信${id}`, content: `正文${id}`, sendTime, validHours: 48, ...mail }),
    })),
  })
  client.tick(5)
}
const items = (count: number, templateId = WINE) =>
  Array.from({ length: count }, () => row(ItemRecord, { templateId, count: 2 }))
const open = () => client.open(MODULETYPE.shejiao, PANELTABTYPE.mail)
const taken = () => client.sent(MailTakeRequest).map(({ mailIds }) => mailIds)
const shownItems = () => client.nodes.filter((node) => node instanceof ItemGrid && node.getItemInfo()).length

it('an empty mailbox says so and sends no requests', () => {
  open()
  client.tapText('一键领取', '删 除')
  expect([client.sees('暂无邮件', '领 取'), taken(), client.sent(MailDeleteRequest)]).toEqual([['暂无邮件'], [], []])
  receive({ id: 1 })
  expect(client.sees('暂无邮件', '信1', '正文1')).toEqual(['信1', '正文1'])
})

it('opens and reads the first mail; a tap opens another', () => {
  receive({ id: 1, read: true, items: items(7) }, { id: 2 })
  open()
  expect([client.sees('正文1', '正文2'), shownItems()]).toEqual([['正文2'], 0])
  client.tapText('信1')
  expect([client.sees('正文1', '正文2'), shownItems()]).toEqual([['正文1'], 5])
  expect(client.sent(MailReadRequest)).toEqual([{ mailId: 2 }])
})

it('rounds the remaining days of a mail up, and has one less after midnight', () => {
  receive({ id: 1, validHours: 60 }, { id: 2, validHours: 0 })
  open()
  expect(client.sees('剩余1天', '剩余2天', '剩余3天')).toEqual(['剩余1天', '剩余3天'])
  client.platform.clock.advance(MS.day)
  client.tick()
  app.eventBus.announce(EVENTTYPE.global_dayUpdate)
  expect(client.sees('剩余1天', '剩余2天', '剩余3天')).toEqual(['剩余1天', '剩余2天'])
})

it('deletes a mail only when it is empty', () => {
  receive({ id: 1, items: items(1) })
  open()
  client.tapText('删 除')
  expect([client.sees('请领取附件后再删除邮件').length, client.sent(MailDeleteRequest)]).toEqual([1, []])
  client.tapText('领 取')
  expect(taken()).toEqual([[1]])
  const now = gameData.serverTime.getServerTimeSec()
  client.receive(MailTakeAnswer, { mails: [{ id: 1, attachState: 1, read: true, time: now }] })
  expect([client.sees('剩余3天').length, shownItems()]).toEqual([1, 0])
  client.tapText('领 取', '一键领取', '删 除')
  expect([taken().length, client.sent(MailDeleteRequest)]).toEqual([1, [{ mailIds: [1] }]])
  client.receive(MailDeleteAnswer, { mails: [{ id: 1, isValid: false }] })
  expect(client.sees('暂无邮件')).toHaveLength(1)
})

it('an impatient second tap does not delete the next mail just after the answer', () => {
  receive({ id: 1 }, { id: 2 })
  open()
  client.tapText('删 除')
  client.seconds(1)
  client.receive(MailDeleteAnswer, { mails: [{ id: 2, isValid: false }] })
  client.tapText('删 除')
  expect(client.sent(MailDeleteRequest)).toEqual([{ mailIds: [2] }])
  client.seconds(1)
  client.tapText('删 除')
  expect(client.sent(MailDeleteRequest)).toEqual([{ mailIds: [2] }, { mailIds: [1] }])
})

it.each([
  ['背包空间不足', CATEGORYTYPE.XIEZI, 100],
  ['坐骑背包空间不足', CATEGORYTYPE.HORSE_CLAW, 200],
  ['侍从背包空间不足', CATEGORYTYPE.PARTNER_SHUIJING, 200],
])('leaves mails full if there is no room: %s', (reason, category, warehouseCapacity) => {
  Object.assign(gameData.selfPlayerInfo, { warehouseCapacity })
  const templates = [...gameData.templates.itemTemplateList.records.values()]
  const piece = templates.find((template) => template.category === category)?.templateId
  receive({ id: 1, items: items(60, piece) }, { id: 2, items: items(60, piece) })
  open()
  client.tapText('一键领取')
  expect([client.sees(reason), taken()]).toEqual([[reason], []])
})

it('takes everything at once, or for the guide the items of the open mail', () => {
  receive({ id: 1, coins: 5 }, { id: 2 }, { id: 3, items: items(2) })
  open()
  client.tapText('一键领取')
  app.eventBus.announce(EVENTTYPE.guide_click_btn, GUIDECLICKTYPE.CLICK_MAIL_GET)
  expect(taken()).toEqual([[3, 1], [3]])
})

it('updates the open mail when it arrives again', () => {
  receive({ id: 1, items: items(1) })
  open()
  receive({ id: 1, items: items(3), content: '新的正文' })
  expect([client.sees('新的正文'), shownItems()]).toEqual([['新的正文'], 3])
})

it('a double tap deletes one mail, even if the next one has already opened', () => {
  receive({ id: 1 }, { id: 2 })
  open()
  const answer = () => client.receive(MailDeleteAnswer, { mails: [{ id: 2, isValid: false }] })
  client.doubleTap(client.named('deleteBtn'), answer)
  expect(client.sent(MailDeleteRequest)).toEqual([{ mailIds: [2] }])
})

it('keeps a mail open when others arrive or expire, and opens the next one when it is deleted', () => {
  receive({ id: 1 }, { id: 2 }, { id: 3 })
  open()
  client.tapText('信2')
  receive({ id: 4 })
  const remove = (id: number) => {
    client.receive(MailDeleteAnswer, { mails: [{ id, isValid: false }] })
    client.tick(5)
    return client.sees('正文1', '正文2', '正文4')
  }
  expect([remove(3), remove(2)]).toEqual([['正文2'], ['正文1']])
})

it('closes with other popups and sorts its mails', () => {
  receive({ id: 1 })
  open()
  receive({ id: 2 })
  app.eventBus.announce(EVENTTYPE.common_closePopups)
  client.tick()
  expect([client.sees('社 交'), gameData.mailInfo.mails.map(({ id }) => id)]).toEqual([[], [2, 1]])
})
