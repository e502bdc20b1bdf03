import { beforeEach, expect, it } from 'vitest'
import { places } from '../../../content/tables/places'
import { TestClient } from '../../../test/client'
import { gameData } from '../../core/app'
import { SECONDS } from '../../core/utils/times'
import { MODULETYPE } from '../../data/types/ModuleType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { ItemUseRequest } from '../../net/bag/bagMessages'
import { TitlesAnswer, TitlesRemovedAnswer, TitleWearAnswer, TitleWearRequest } from '../../net/title/titleMessages'

const BEST = '天下第一'
const LEADER = '盟主'
const RICH = '富甲一方'
const BEGINNER = '初出茅庐'
const FAMOUS = '小有名气'
const LEADER_ID = 2
const BEGINNER_ID = 11
const RICH_ITEM = 110_003

let client: TestClient
beforeEach(async () => {
  client = await TestClient.onMap(places.town)
})

const open = () => client.open(MODULETYPE.role, PANELTABTYPE.title)
const later = (seconds: number) => gameData.serverTime.getServerTimeSec() + seconds
const own = (id: number, endTime = 0, isWorn = false) =>
  client.receive(TitlesAnswer, { titles: [{ id, endTime, isWorn }] })

it('unfolds one kind of titles at a time, at first that of the worn title', () => {
  own(BEGINNER_ID, 0, true)
  open()
  expect(client.sees(BEST, BEGINNER, '卸 下')).toEqual([BEGINNER, '卸 下'])
  client.tapText('名人称号')
  expect(client.sees(BEST, BEGINNER)).toEqual([BEST])
  client.tapText('名人称号')
  expect(client.sees(BEST, BEGINNER, '卸 下')).toEqual(['卸 下'])
})

it('can hide titles that the player lacks, but keeps the selected one', () => {
  own(BEGINNER_ID)
  own(12, later(-5))
  open()
  client.tapText('成就称号', '只看已拥有')
  expect(client.sees(BEGINNER, FAMOUS, '未激活')).toEqual([BEGINNER, '未激活'])
  client.tapText(BEGINNER)
  expect(client.sees('佩 戴')).toHaveLength(1)
  client.tapText('只看已拥有')
  expect(client.sees(BEGINNER, FAMOUS)).toHaveLength(2)
})

it('activates, wears and takes off a title when the server confirms it', () => {
  client.give(RICH_ITEM, { count: 2 })
  open()
  client.tapText('未激活')
  client.tapText(RICH, '激 活', '激 活')
  expect(client.sent(ItemUseRequest)).toHaveLength(1)
  own(3)
  client.doubleTap(client.named('useBtn'), () => client.receive(TitleWearAnswer, { titleId: 3 }))
  client.tapText('卸 下')
  expect(client.sent(TitleWearRequest)).toEqual([3, 0].map((titleId) => expect.objectContaining({ titleId })))
  client.receive(TitlesRemovedAnswer, { titleIds: [3] })
  expect(client.sees('激 活')).toHaveLength(1)
})

it('shows the remaining time of a title until it expires', () => {
  own(LEADER_ID, later(90 * SECONDS.minute), true)
  open()
  expect(client.sees(LEADER, '有效期：1时30分')).toHaveLength(2)
  client.seconds(61)
  expect(client.sees('有效期：1时28分')).toHaveLength(1)
  client.tapText(BEST)
  expect(client.texts.some((text) => text.startsWith('有效期'))).toBe(false)
})
