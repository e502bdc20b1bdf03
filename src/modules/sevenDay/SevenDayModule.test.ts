import { beforeEach, expect, it } from 'vitest'
import { TestClient } from '../../../test/client'
import { app, gameData } from '../../core/app'
import { MS } from '../../core/utils/times'
import { SevenDayTemplateInfo } from '../../data/tables/SevenDayTemplateInfo'
import { fillList, row } from '../../data/tables/templateFile'
import { MODULETYPE } from '../../data/types/ModuleType'
import { SevenDayGetAnswer, SevenDayGetRequest } from '../../net/activity/activityMessages'

const WEEK = [1, 2, 3, 4, 5, 6, 7]

let client: TestClient
beforeEach(async () => {
  client = await TestClient.inGame({ level: 50 })
  fillList(
    gameData.templates.sevenDayTemplateList,
    WEEK.map((day) => row(SevenDayTemplateInfo, { day })),
  )
})

/** Sets the role's age and its login days. */
function begin(today: number, claimedDays: number[]) {
  const { selfPlayerInfo, serverTime } = gameData
  Object.assign(selfPlayerInfo, { createTime: serverTime.getServerTime() - (today - 1) * MS.day })
  selfPlayerInfo.loginDays = today
  client.receive(SevenDayGetAnswer, { claimedDays })
}
const asked = () => client.sent(SevenDayGetRequest).map(({ day }) => day)

const views = {
  window: { open: () => client.open(MODULETYPE.sevenDay), button: 'getBtn' },
  popup: { open: () => app.panelManager.showPanel('SevenDayLoginPanel'), button: 'receiveBtn' },
}
it.each(
  Object.values(views).flatMap((view) => [
    { ...view, today: 1, claimed: [], next: [1], after: [] },
    { ...view, today: 5, claimed: [1, 3], next: [2], after: [4] },
    { ...view, today: 10, claimed: [], next: [1], after: [2] },
    { ...view, today: 3, claimed: [1, 2, 3], next: [], after: [] },
    { ...view, today: 12, claimed: WEEK, next: [], after: [] },
  ]),
)('on day $today, with $claimed claimed, $button claims $next, then $after', (view) => {
  const { open, button, today, claimed, next, after } = view
  begin(today, claimed)
  open()
  client.tick(10)
  /** There is no button after the gift was claimed. */
  const tap = () => {
    const node = client.nodes.findLast(({ name }) => name === button)
    if (node) client.tap(node)
  }
  tap()
  expect(asked()).toEqual(next)
  const answer = () => client.receive(SevenDayGetAnswer, { claimedDays: [...claimed, ...next] })
  expect(client.textsAfter(answer, '领取成功！')).toHaveLength(button === 'receiveBtn' ? next.length : 0)
  tap()
  expect(asked()).toEqual([...next, ...after])
})
