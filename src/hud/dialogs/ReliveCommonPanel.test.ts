import { beforeEach, expect, test } from 'vitest'
import { places } from '../../../content/tables/places'
import { TestClient } from '../../../test/client'
import { dataOf } from '../../../test/events'
import { ALIVE } from '../../../test/mapObjects'
import { app, gameData } from '../../core/app'
import { EVENTTYPE } from '../../data/types/EventType'
import { HeartbeatAnswer } from '../../net/common/commonMessages'
import { KillerNameAnswer } from '../../net/player/playerMessages'
import { ReliveAnswer, ReliveRequest, StateFlagsAnswer } from '../../net/scene/fightMessages'
import { RichLabel } from '../../ui/text/RichLabel'

const [FREE, IN_PLACE, BACK] = [1, 2, 3]

let client: TestClient
beforeEach(async () => {
  client = await TestClient.onMap(places.town)
})

/** Lets the own role die on a map with these ways back. */
function die(...ways: number[][]) {
  offer(...ways)
  app.eventBus.announce(EVENTTYPE.common_relive_panel)
  client.tick()
}
function offer(...ways: number[][]) {
  const map = gameData.templates.mapTemplateList.getMapTemplate(places.town)
  map?.reliveScript.splice(0, 9, ...ways)
}
const sent = () => client.sent(ReliveRequest).map(({ kind }) => kind)
const says = (words: string) =>
  client.nodes.some((node) => node instanceof RichLabel && node.getString().includes(words))

test('enables the free revival after a while, and uses it when the time is over', () => {
  die([FREE, 5, 15], [IN_PLACE, 0, 20])
  client.seconds(4)
  client.tapText('免费复活')
  expect([says('11秒后自动复活'), sent()]).toEqual([true, []])
  client.seconds(1)
  const fights = dataOf(app.eventBus, EVENTTYPE.sceneInfo_afkSwitch)
  client.tapText('免费复活')
  expect([sent(), fights]).toEqual([[FREE], [false]])
  // The server sends other messages, but no answer.
  client.seconds(9)
  client.receive(HeartbeatAnswer, {})
  client.seconds(1)
  expect([sent(), fights]).toEqual([[FREE, FREE], [false]])
})

test.each([
  [{ yb: 20, bindYb: 0 }, [IN_PLACE]],
  [{ yb: 0, bindYb: 20 }, [IN_PLACE]],
  [{ yb: 19, bindYb: 19 }, []],
])('with %o of 20 ingots, reviving on the spot requests %o', (money, asked) => {
  Object.assign(gameData.selfPlayerInfo.moneyInfo, money)
  die([FREE, 5, 15], [IN_PLACE, 0, 20])
  client.tapText('原地复活')
  expect([sent(), client.texts.includes('元宝不足')]).toEqual([asked, !asked.length])
})

test('requests one revival for each death, however often the player taps', () => {
  gameData.selfPlayerInfo.moneyInfo.yb = 100
  for (const deaths of [1, 2]) {
    die([FREE, 0, 15], [IN_PLACE, 0, 20])
    client.tapText('免费复活', '原地复活', '免费复活')
    expect(sent()).toEqual(Array(deaths).fill(FREE))
    client.receive(ReliveAnswer, { roleId: 1, x: 900, y: 900, hp: 9, stateFlags: ALIVE })
  }
})

test.each<[map: string, ways: number[][], buttons: string[], asked: number[]]>([
  ['only has a waiting time', [[FREE, 10, 10]], [], [FREE]],
  ['defines no ways', [], [], [BACK]],
  ['has only a free way', [[BACK, 5, 10]], ['免费复活'], [BACK]],
  ['has only a paid way', [[IN_PLACE, 0, 5]], ['原地复活'], []],
  [
    'has more ways',
    [
      [FREE, 5, 10],
      [IN_PLACE, 0, 5],
      [BACK, 1, 1],
    ],
    ['免费复活', '原地复活'],
    [FREE],
  ],
])('a map that %s offers a way back', (_, ways, buttons, asked) => {
  die(...ways)
  expect(client.texts.filter((text) => /^..复活$/.test(text))).toEqual(buttons)
  client.seconds(10)
  expect(sent()).toEqual(asked)
})

test('names the killer as soon as he is known, and stays open when popups are closed', () => {
  die([FREE, 5, 15], [IN_PLACE, 0, 20])
  client.receive(KillerNameAnswer, { name: '[0xff0000]铁面人[-]', level: 0 })
  expect(says('你被[0xff0000]铁面人[-]击杀了')).toBe(true)
  client.receive(KillerNameAnswer, { name: '骨龙', level: 85 })
  app.eventBus.announce(EVENTTYPE.common_closePopups)
  expect(says('你被骨龙（85）击杀了')).toBe(true)
})

test('closes when the own role lives again', () => {
  const tell = (stateFlags: number) => client.receive(StateFlagsAnswer, { objId: 1, objType: 1, stateFlags })
  tell(0b101)
  expect(says('击杀了')).toBe(true)
  tell(0b001)
  expect(says('击杀了')).toBe(false)
})

test.each<[place: string, ways: number[][], seconds: number]>([
  [
    'a minute on maps with a choice',
    [
      [FREE, 5, 15],
      [IN_PLACE, 0, 20],
    ],
    60,
  ],
  ['the usual time on maps without one', [[FREE, 10, 10]], 10],
])('after many deaths near a world boss, the player waits %s', (_, ways, seconds) => {
  const { buffInfo, templates } = gameData
  buffInfo.init([{ id: templates.buffTemplateList.RELIVE_PILAO_ID, endTime: 0, level: 6 }])
  offer(...ways)
  app.panelManager.showPanel('ReliveHBossPanel')
  client.tick()
  client.seconds(seconds - 1)
  if (client.findText('免费复活')) client.tapText('免费复活')
  expect([says('累计了6层'), sent()]).toEqual([true, []])
  client.seconds(1)
  expect(sent()).toHaveLength(1)
})
