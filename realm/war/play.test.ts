import { beforeEach, expect, it } from 'vitest'
import { places } from '../../content/tables/places'
import { app, gameData } from '../../src/core/app'
import { MS, SECONDS } from '../../src/core/utils/times'
import { COPYTYPE } from '../../src/data/types/CopyType'
import { dataOf } from '../../test/events'
import { secondsOfDay, weekDayOf } from '../daily/days'
import { growTo } from '../testing/gifts'
import { TestRealm } from '../testing/TestRealm'
import { WholeClient } from '../testing/WholeClient'

const { WARSPORTS_ID, MAN_ARENA } = COPYTYPE
const [FRIDAY, EVENING] = [5, 20]
const LEVEL = 40

let host: TestRealm
let player: WholeClient
beforeEach(async () => {
  host = await TestRealm.open()
  player = await WholeClient.inGame(host)
  // Otherwise new features introduce themselves, and the role stands still in its fight meanwhile.
  player.act(() => Object.assign(gameData, { knownLevel: LEVEL }))
  growTo(host.newestRole, LEVEL)
  await player.until(() => gameData.selfPlayerInfo.level === LEVEL)
})
const resultsOf = () => player.act(() => dataOf(app.eventBus, gameData.eventTypes.warCompelteInfo))
const isOn = (mapId: number) => () => gameData.currentMapId === mapId

it('on Friday evening a player enters the camp, fights on the field, and returns with the result', async () => {
  const enter = () => player.act(() => app.copyTester.enterCopy(WARSPORTS_ID, { show: true }))
  enter()
  while (weekDayOf(host.realm) !== FRIDAY || Math.floor(secondsOfDay(host.realm) / SECONDS.hour) !== EVENING) {
    host.pass(MS.hour)
  }
  await player.until(() => app.copyTester.isCopyActivityOpen(WARSPORTS_ID))
  expect(player.act(() => gameData.copyInfo.copyId)).toBe(0)
  enter()
  await player.playUntil(isOn(places.sportsCamp))
  const results = resultsOf()
  player.act(() => app.warMessageSender.sendWarSportsFightMatch(1))
  await player.playUntil(isOn(places.sportsField))
  await player.playUntil(isOn(places.sportsCamp))
  expect(results).toMatchObject([{ warId: WARSPORTS_ID, isWin: true }])
})

it('a player fights an arena challenge to its end and returns with the result', async () => {
  const home = player.act(() => gameData.currentMapId)
  const results = resultsOf()
  player.act(() => app.manArenaMessageSender.sendJoin(0, 1))
  player.act(() => app.manArenaMessageSender.sendEnter())
  await player.playUntil(() => results.length && isOn(home)())
  expect(results).toMatchObject([{ warId: MAN_ARENA, isWin: false }])
})
