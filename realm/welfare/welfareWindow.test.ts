import { beforeEach, expect, it } from 'vitest'
import { gameData } from '../../src/core/app'
import { SECONDS } from '../../src/core/utils/times'
import { MODULETYPE } from '../../src/data/types/ModuleType'
import { PANELTABTYPE } from '../../src/data/types/PanelTabType'
import { MISSED_DAY } from '../../src/data/welfare/signRules'
import { LevelGiftRequest, LevelGiftsAnswer, WeekSignRequest } from '../../src/net/welfare/welfareMessages'
import { secondsOfDay, weekDayOf } from '../daily/days'
import { holdingsOf } from '../testing/holdingsOf'
import { practiceTables } from '../testing/practiceTables'
import { TestRealm } from '../testing/TestRealm'
import { WholeClient } from '../testing/WholeClient'

const { welfareSign, welfareLevel, welfareQiYuan, welfareConvert } = PANELTABTYPE
const HIGHEST = 120

let host: TestRealm
let player: WholeClient
beforeEach(async () => {
  const gift = practiceTables().costTemplateList.getCostInfo(193)
  if (gift) gift.value2 = 1
  host = await TestRealm.open({ isGrown: true })
  player = await WholeClient.inGame(host)
})

const open = (tab: number) => player.open(MODULETYPE.welfare, tab)
const tapDay = (day: number) => player.act((client) => client.tapAt(client.named(`cell${day}`).toWorld(0, 0)))
const signed = () => [...gameData.welfareInfo.weekSignList].sort()
const ingots = () => player.act(() => gameData.selfPlayerInfo.moneyInfo.yb ?? 0)

it('a player signs a whole week, pays for missed days, claims the gift, and starts again at midnight', async () => {
  await player.skip((7 - weekDayOf(host.realm)) * SECONDS.day)
  open(welfareSign)
  tapDay(7)
  tapDay(7)
  await player.until(() => signed().join() === '7')
  const before = ingots()
  const price = practiceTables().costTemplateList.getValue(MISSED_DAY)
  for (const day of [1, 2, 3, 4, 5, 6]) {
    tapDay(day)
    player.tapText('确 认')
    await player.until(() => signed().length === day + 1)
  }
  await player.until(() => gameData.selfPlayerInfo.moneyInfo.yb === before - 6 * price)
  tapDay(8)
  await player.until(() => signed().includes(8))

  await player.skip(SECONDS.day - secondsOfDay(host.realm) + 3)
  await player.until(() => signed().length === 0)
  const monday = player.textOf('timeLabel1')
  expect(monday).toMatch(/星期一$/)
  // The current day is at the top again.
  expect(player.act((client) => client.named('signTurntable').rotation)).toBe(0)
  tapDay(1)
  await player.until(() => signed().join() === '1')
})

it('tells a player that the last copy of a gift is gone', async () => {
  const claimed = [10, 20, 30, 40, 50, 60, 70, 80, 90, 100, 110]
  player.act(() => {
    gameData.selfPlayerInfo.unlockedIds = claimed
  })
  open(welfareLevel)
  await player.untilSees('剩余1份')
  const other = await host.enter('two', '顾长风')
  host.newestRole.level = HIGHEST
  const third = await host.enter('three', '沈青梧')
  await third.codes()
  other.send(LevelGiftRequest, { level: HIGHEST })
  await other.settled()
  await third.settled()
  expect(third.count(LevelGiftsAnswer)).toBe(1)
  player.tapFast('领 取')
  await player.until(() => !player.sees('剩余1份').length)
  expect(player.act(() => gameData.selfPlayerInfo.unlockedIds)).toEqual(claimed)
})

it('several quick taps on a prayer count once, free or paid', async () => {
  open(welfareQiYuan)
  await player.untilSees('免费祈愿')
  const before = ingots()
  player.tapFast('免费祈愿')
  await player.untilSees('祈愿富有')
  player.tapFast('祈愿富有')
  await player.settled()
  expect(ingots()).toBe(before)
  player.tick(60)
  const price = Number(player.textOf('costLabel1'))
  player.tapFast('祈愿富有')
  await player.until(() => gameData.welfareInfo.coinAmounted === 1)
  await player.answered()
  expect([ingots(), player.act(() => gameData.welfareInfo.coinAmounted)]).toEqual([before - price, 1])
  await player.skip(8 * SECONDS.hour + 1)
  await player.untilSees('免费祈愿')
})

it('a gift code works once', async () => {
  open(welfareConvert)
  for (const [code, answer] of [
    ['   ', '输入内容为空'],
    // Spaces do not count, and a wrong code stays in the field.
    ['JIANG2026 ', '激活码不存在'],
    ['0', '请输入正常的序列号'],
    ['jianghu 2026', '兑换成功'],
    ['JIANGHU2026', '已经领取过此类奖励，无法再次领取'],
  ] as const) {
    player.type('labelLayer', code)
    player.tapText('兑 换')
    await player.untilSees(answer)
  }
})

it('players of level 200 get three times as much for signing in as those below level 100', async () => {
  const gainAt = async (level: number, name: string) => {
    const visitor = await host.enter(name, name)
    const role = host.newestRole
    role.level = level
    const before = holdingsOf(role)
    visitor.send(WeekSignRequest, { day: weekDayOf(host.realm), isPaid: 0 })
    await visitor.settled()
    return [...holdingsOf(role)].map(([what, count]) => count - (before.get(what) ?? 0)).filter(Boolean)
  }
  const [first = 0] = await gainAt(99, '顾长风')
  expect(await gainAt(200, '沈青梧')).toEqual([3 * first])
})

it('signing in on a holiday gives its gift, and the page shows the next one', async () => {
  const [holiday, next] = practiceTables().openActivityTemplateList.holidayList
  Object.assign(holiday ?? {}, { endTime: host.realm.seconds + SECONDS.day })
  const bound = () => player.act(() => gameData.selfPlayerInfo.moneyInfo.bindYb ?? 0)
  const before = bound()
  open(welfareSign)
  expect(player.textOf('holidayLabel')).toBe(holiday?.title)
  tapDay(weekDayOf(host.realm))
  await player.until(() => player.textOf('holidayLabel') === next?.title)
  expect(bound()).toBe(before + 88)
})
