import { beforeEach, expect, it } from 'vitest'
import { app, gameData } from '../../src/core/app'
import { MS, SECONDS } from '../../src/core/utils/times'
import { EVENTTYPE } from '../../src/data/types/EventType'
import { dataOf } from '../../test/events'
import { openScene } from '../scene/openScene'
import { travel } from '../scene/travel'
import { TestRealm } from '../testing/TestRealm'
import { WholeClient } from '../testing/WholeClient'

const QUESTIONS = 20
const ESCORT_RECEIVER = 100309

let host: TestRealm
let lin: WholeClient
let mu: WholeClient
beforeEach(async () => {
  host = await TestRealm.open({ isGrown: true })
  lin = await WholeClient.inGame(host, '林小雨', 3)
  mu = await WholeClient.inGame(host, '慕容白')
  // After an hour, neighbours have sent all their invitations.
  host.pass(MS.hour)
})

const both = async (isTrue: () => unknown) => {
  for (const client of [lin, mu]) await client.until(isTrue)
}

it('two players take part in the quiz; fewer answers earn less', async () => {
  host.passTo(12 * SECONDS.hour)
  await both(() => !gameData.answerInfo.isEnd())
  for (const client of [lin, mu]) {
    await client.settled()
    client.act(() => {
      app.layerManager.closeAllPanels()
      app.eventBus.announce(EVENTTYPE.showAnswerPanel)
    })
  }
  const notices = mu.act(() => gameData.answerInfo.noticeList)
  host.passSeconds(60)
  for (let num = 1; num <= QUESTIONS; num++) {
    await both(() => gameData.answerInfo.num === num && gameData.answerInfo.getState())
    lin.tapText('A:')
    if (num === 1) mu.tapText('B:')
    await lin.until(() => gameData.answerInfo.firstChoice)
    await mu.settled()
    host.passSeconds(42)
  }
  host.passSeconds(1)
  await both(() => gameData.answerInfo.isEnd() && gameData.answerInfo.resultText)
  const [more, less] = [lin, mu].map((client) => client.act(() => gameData.answerInfo.score))
  expect(more).toBeGreaterThan(less ?? 0)
  expect(less).toBeGreaterThan(0)
  expect(notices.filter((text) => text.includes('林小雨'))).toHaveLength(QUESTIONS)
  await lin.until((client) => client.sees(gameData.answerInfo.resultText).length)
})

it('two players complete an escort, one of them at double pay', async () => {
  const { records, ESCORT_NPC_ID } = host.realm.templates.npcTemplateList
  const roles = [...host.realm.roles.values()].slice(-2)
  const lead = async (client: WholeClient, npcId: number) => {
    const npc = records.get(npcId)
    const role = roles[[lin, mu].indexOf(client)]
    if (!npc || !role) throw new Error('The character is missing')
    const arrivals = client.act(() => dataOf(app.eventBus, gameData.eventTypes.common_mapArrived))
    travel(role, openScene(host.realm, npc.mapId), { x: npc.x + 200, y: npc.y })
    await client.playUntil(() => arrivals.length)
  }
  const bring = async (client: WholeClient, hour: number, place: string) => {
    await lead(client, ESCORT_NPC_ID)
    host.passTo(hour * SECONDS.hour)
    await client.settled()
    client.act((client) => {
      client.tick()
      // Somebody may have sent an invitation meanwhile.
      app.layerManager.closeAllPanels()
      app.eventBus.announce(EVENTTYPE.show_huSongPanel)
      client.tick()
      client.tapNamed(place, 'startBtn')
    })
    if (client.sees('确 认').length) client.tapText('确 认')
    await client.until(() => app.sceneModule?.sceneInfo.followerList.getFollower(gameData.selfPlayerInfo.roleId))
    await lead(client, ESCORT_RECEIVER)
    await client.playUntil(() => app.panelManager.getPanelByType('HuSongResultPanel'))
    return [client.textOf('coinCountLabel'), client.sees('2次机会').length]
  }
  expect(await bring(lin, 12, 'itemPos0')).toEqual(['2万', 1])
  expect(await bring(mu, 16, 'itemPos1')).toEqual(['4万', 1])
})
