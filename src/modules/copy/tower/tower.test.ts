import { beforeEach, expect, it } from 'vitest'
import { places } from '../../../../content/tables/places'
import { TestClient } from '../../../../test/client'
import { gameData } from '../../../core/app'
import { CopyCountInfo } from '../../../data/counters/CopyCountInfo'
import { COPYTYPE } from '../../../data/types/CopyType'
import { MODULETYPE } from '../../../data/types/ModuleType'
import { PANELTABTYPE } from '../../../data/types/PanelTabType'
import { CopyEnterRequest, CopyResult, CopyResultAnswer, CopyStatsAnswer } from '../../../net/copy/copyMessages'
import { CopyComplatePanel } from '../results/CopyComplatePanel'
import { CopyLongWenNewGetPanel } from './CopyLongWenNewGetPanel'

const copyId = COPYTYPE.COPY_LONG_WEN
const stageId = (place: number) => COPYTYPE.COPY_LONG_WEN_FIRST_MISSION_ID + place - 1

let client: TestClient
beforeEach(async () => {
  client = await TestClient.onMap(places.town, { level: 300 })
})

/** Opens the tower after this many passed stages. */
function open(passed: number) {
  const count = Object.assign(new CopyCountInfo(copyId), { maxMissionId: stageId(passed) })
  client.receive(CopyStatsAnswer, { counts: passed ? [count] : [] })
  client.open(MODULETYPE.copy, PANELTABTYPE.copyLongWen, PANELTABTYPE.copySingleGroup)
  client.tick(5)
}
const count = (name: string) => client.nodes.filter((node) => node.name === name).length
const enters = () => client.sent(CopyEnterRequest).length

it.each([
  [0, '第1章', '第四回解锁：', { complete: 0, fight: 1 }],
  [7, '第1章', '第八回解锁：', { complete: 6, fight: 1 }],
  [8, '第2章', '第四回解锁：', { complete: 0, fight: 1 }],
])('after %i stages, selects the next one and lets the player enter it', (passed, chapter, unlocks, marks) => {
  open(passed)
  expect(client.sees(chapter, unlocks, '选择章回，可查看奖励')).toEqual([chapter, unlocks])
  // The list is scrolled to its end, so the first stage is out of view.
  expect({ complete: count('iconComplete'), fight: count('iconFight') }).toEqual(marks)
  client.tapText('挑 战')
  expect(client.sent(CopyEnterRequest)).toEqual([{ copyId, mission: 1 }])
})

it('shows other stages, but only enters the next one', () => {
  open(17)
  client.tapText('第五回', '挑 战')
  expect([client.sees('第八回解锁：', '是否进入万象塔第3章第2回？').length, enters()]).toEqual([2, 0])
  client.tapNamed('btn1')
  expect(enters()).toBe(1)
})

it('lists all chapters, without rewards until a stage is selected', () => {
  open(9)
  client.tapText('第2章')
  client.tick(5)
  expect(client.sees('第1章', '第2章', '第3章', '第4章', '选择章回，可查看奖励', '首通可得')).toHaveLength(5)
  client.tapText('第4章')
  client.tick(5)
  expect(client.sees('第1章', '第4章', '第一回', '首通可得')).toEqual(['第4章', '第一回', '首通可得'])
})

it('offers no stage when all are passed', () => {
  open(32)
  expect(client.textsAfter(() => client.tapText('挑 战'), '已经到达最后一关!')).toHaveLength(1)
  client.tapText('第4章')
  client.tick(5)
  client.tapText('第1章')
  client.tick(5)
  expect([client.sees('首通可得'), enters()]).toEqual([[], 0])
})

it('shows new dragon patterns before the result, which opens once', () => {
  const victory = new CopyResult({ value1: 0, value2: 0, value3: 0, value4: 0, items: [] })
  const win = (place: number) => {
    client.receive(CopyResultAnswer, { copyId, missionId: stageId(place), victory })
    client.tick(5)
  }
  const finds = () => client.nodes.filter((node) => node instanceof CopyLongWenNewGetPanel).length
  const results = () => client.nodes.filter((node) => node instanceof CopyComplatePanel).length
  win(4)
  expect([finds(), results()]).toEqual([1, 0])
  client.tapNamed('bgPos')
  client.tick(5)
  expect([finds(), results()]).toEqual([0, 1])
})

it('shows the minimum level of a stage that the player cannot enter yet', () => {
  gameData.selfPlayerInfo.level = 13
  open(1)
  expect(client.textsAfter(() => client.tapText('挑 战'), '副本进入等级为最低15级！')).toHaveLength(1)
  expect(enters()).toBe(0)
})
