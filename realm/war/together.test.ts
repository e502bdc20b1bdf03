import { beforeEach, expect, it } from 'vitest'
import { app, gameData } from '../../src/core/app'
import { COPYTYPE } from '../../src/data/types/CopyType'
import { MODULETYPE } from '../../src/data/types/ModuleType'
import { PANELTABTYPE } from '../../src/data/types/PanelTabType'
import { dataOf } from '../../test/events'
import { visitOf } from '../copy/Visit'
import { TestRealm } from '../testing/TestRealm'
import { WholeClient } from '../testing/WholeClient'

let host: TestRealm
let lin: WholeClient
let mu: WholeClient
beforeEach(async () => {
  host = await TestRealm.open({ isGrown: true })
  lin = await WholeClient.inGame(host, '林小雨', 3)
  mu = await WholeClient.inGame(host, '慕容白')
})

const play = (isTrue: () => unknown) => WholeClient.playTogether([lin, mu], isTrue)

/** Lin sends an invitation, and Mu accepts. */
async function pairUp() {
  const muId = mu.act(() => gameData.selfPlayerInfo.roleId)
  lin.open(MODULETYPE.battle, PANELTABTYPE.war2v2)
  lin.act(() => app.warMessageSender.send2v2Invite(muId))
  await mu.until(() => gameData.warInfo.war2v2Info.agreeInfoLst.length)
  mu.tick(5)
  mu.tapText('接受邀请')
  await play(() => gameData.warInfo.war2v2Info.mateID)
}
const isFighting = () => gameData.copyInfo.copyId === COPYTYPE.WAR2v2_ID

it('two players form a pair, fight side by side, and open the first box', async () => {
  const home = lin.act(() => gameData.currentMapId)
  const results = [lin, mu].map((client) => client.act(() => dataOf(app.eventBus, gameData.eventTypes.warCompelteInfo)))
  await pairUp()
  expect(lin.sees('慕容白')).toHaveLength(1)
  lin.tapText('参加活动')
  await play(isFighting)
  await play(() => !gameData.copyInfo.copyId && gameData.currentMapId === home)
  expect(results.map(([result]) => result?.warId)).toEqual([COPYTYPE.WAR2v2_ID, COPYTYPE.WAR2v2_ID])

  const { war2v2Info } = lin.act(() => gameData.warInfo)
  expect(war2v2Info.todayJoinNum).toBe(1)
  lin.act(() => app.warMessageSender.send2v2Reward(1))
  await lin.until(() => war2v2Info.hasGetRewardLst.includes(1))
})

it('a player whose partner loses the connection fights on', async () => {
  await pairUp()
  lin.tapText('参加活动')
  await play(isFighting)
  mu.act(() => app.messageManager.close())
  const results = lin.act(() => dataOf(app.eventBus, gameData.eventTypes.warCompelteInfo))
  await lin.playUntil(() => results.length && !gameData.copyInfo.copyId)
})

it('the search for opponents ends when one of the pair goes offline', async () => {
  await pairUp()
  lin.tapText('参加活动')
  await lin.settled()
  mu.act(() => app.messageManager.close())
  await lin.playUntil(() => !lin.sees('取 消').length)
  expect(lin.act(() => gameData.copyInfo.copyId)).toBe(0)
})

it('two players without partners who search together fight each other', async () => {
  for (const client of [lin, mu]) {
    client.open(MODULETYPE.battle, PANELTABTYPE.war2v2)
    client.tapText('参加活动')
  }
  await play(isFighting)
  await play(() => gameData.warInfo.war2v2Info.mateInCopyId)
  const own = [lin, mu].map((client) => client.act(() => gameData.selfPlayerInfo.roleId))
  const mates = [lin, mu].map((client) => client.act(() => gameData.warInfo.war2v2Info.mateInCopyId))
  expect(new Set([...own, ...mates]).size).toBe(4)
  const [one, other] = [...host.realm.roles.values()].filter(({ player }) => player)
  expect(one && other && visitOf(one) === visitOf(other)).toBe(true)
})

it('a partner who quits ends the search, and an old invitation is rejected with a message', async () => {
  await pairUp()
  lin.tapText('参加活动')
  await lin.settled()
  mu.act(() => app.warMessageSender.send2v2Quit())
  await play(() => !gameData.warInfo.war2v2Info.mateID)
  expect(lin.sees('取 消')).toEqual([])
  host.pass(5000)
  mu.tapNamed('closeBtn')
  mu.open(MODULETYPE.battle, PANELTABTYPE.war2v2)
  mu.tick(5)
  mu.tapText('接受邀请')
  await mu.untilSees('邀请已失效')
  expect(mu.act(() => [gameData.warInfo.war2v2Info.mateID, gameData.copyInfo.copyId])).toEqual([0, 0])
})
