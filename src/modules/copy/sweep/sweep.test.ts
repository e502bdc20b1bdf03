import { beforeEach, expect, it } from 'vitest'
import { places } from '../../../../content/tables/places'
import { TestClient } from '../../../../test/client'
import { app, gameData } from '../../../core/app'
import { COPYTYPE } from '../../../data/types/CopyType'
import { CopySweepAnswer, CopySweepRequest } from '../../../net/copy/copyMessages'
import { ItemGrid } from '../../../ui/grids/ItemGrid'
import { CopySweepPanel } from './CopySweepPanel'

const copyId = COPYTYPE.COPY_WYMS
const rewards = [140_001, 180_001, 200_001, 240_001]

let client: TestClient
beforeEach(async () => {
  client = await TestClient.onMap(places.town, { level: 300 })
})

const giveTickets = (count: number) => client.give(app.copyTester.sweepTicketId, { count })
function sweep(count = 1) {
  const items = rewards.slice(0, count).map((templateId) => ({ templateId, count: 1, unused: undefined }))
  client.receive(CopySweepAnswer, { copyId, items })
}

it('sends one request at a time, even with too few tickets', () => {
  giveTickets(2)
  for (let times = 0; times < 2; times++) {
    new CopySweepPanel(copyId, '绝学秘洞').show()
    expect(client.sees('绝学秘洞', '2/3')).toHaveLength(2)
    client.tapNamed('joinBtn')
    expect([client.sent(CopySweepRequest), client.sees('绝学秘洞')]).toEqual([[{ copyId }], []])
    client.seconds(1)
  }
})

it('only shows a message if no entry is left', () => {
  gameData.vipInfo.addCopyEnterCount(copyId, 99)
  new CopySweepPanel(copyId).show()
  expect(client.textsAfter(() => client.tapNamed('joinBtn'), '今日扫荡次数已用完')).toHaveLength(1)
  expect([client.sent(CopySweepRequest), client.sees('扫 荡')]).toEqual([[], []])
})

it.each([
  [1, [560]],
  [2, [560, 670]],
  [4, [450, 560, 670, 780]],
])('centers %i rewards', (count, places) => {
  sweep(count)
  expect(client.nodes.flatMap((node) => (node instanceof ItemGrid ? node.x : []))).toEqual(places)
})

it('offers another sweep if an entry and three tickets are left', () => {
  giveTickets(3)
  sweep()
  client.tapText('再次扫荡')
  expect(client.sent(CopySweepRequest)).toEqual([{ copyId }])
  // The last entry of the day is used.
  sweep()
  expect([client.sees('再次扫荡', '3/3'), client.named('btnOK').x]).toEqual([['3/3'], 600])
})
