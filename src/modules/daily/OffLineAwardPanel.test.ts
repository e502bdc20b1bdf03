import { beforeEach, expect, it } from 'vitest'
import { places } from '../../../content/tables/places'
import { TestClient } from '../../../test/client'
import { OfflineReportAnswer } from '../../net/daily/dailyMessages'

let client: TestClient
beforeEach(async () => {
  client = await TestClient.onMap(places.town, { level: 300 })
})

const report = {
  ...{ reduceTime: 150, remainTime: 1050, oldLevel: 41, level: 42, exp: 15_000, rExp: 0 },
  ...{ killedTime: 0, killerName: '', purpleCount: 0, unused: undefined, orangeCount: 0 },
}

it('shows the gains of the absence', () => {
  client.receive(OfflineReportAnswer, report)
  expect(client.sees('2时30分(剩余17时30分)', '41 → 42', '1.5万', '无')).toHaveLength(4)
  expect(client.sees('被杀记录')).toEqual([])
  client.tapText('知道啦')
  expect(client.sees('离线收益', '日 常')).toEqual([])
})

it('leads a player whose role was killed to the recovery of the loss', () => {
  client.receive(OfflineReportAnswer, { ...report, oldLevel: 42, remainTime: 0, orangeCount: 2, killerName: '狼王' })
  expect(client.sees('2时30分(剩余0小时)', '42', '橙色装备 X2', '被杀记录')).toHaveLength(4)
  expect(client.textOf('contentLabel6_1')).toBe('橙色装备 X2')
  client.tapText('收益追回')
  client.tick(5)
  expect(client.sees('绑元找回')).toHaveLength(1)
})
