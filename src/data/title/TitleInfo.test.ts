import { beforeEach, expect, it } from 'vitest'
import { TestClient } from '../../../test/client'
import { listen } from '../../../test/events'
import { gameData } from '../../core/app'
import { TitlesAnswer, TitlesRemovedAnswer, TitleWearAnswer } from '../../net/title/titleMessages'
import { TitleTemplateInfo } from '../tables/TitleTemplateInfo'
import { fillList, row } from '../tables/templateFile'
import { EVENTTYPE } from '../types/EventType'

const { playerInfo_currentTitleUpdate, playerInfo_titleAdd, playerInfo_titleRemove } = EVENTTYPE
let client: TestClient
beforeEach(async () => {
  client = await TestClient.inGame()
})

it('adds, removes and wears titles', () => {
  const { titleList, templates } = gameData
  fillList(templates.titleTemplateList, [row(TitleTemplateInfo, { id: 1, type: 2 }), row(TitleTemplateInfo, { id: 2 })])
  const announced: unknown[] = []
  listen(announced, titleList, playerInfo_currentTitleUpdate, playerInfo_titleAdd, playerInfo_titleRemove)
  const title = (id: number, isWorn: boolean, endTime = 0) => ({ id, isWorn, endTime })
  client.receive(TitlesAnswer, { titles: [title(1, true), title(2, true), title(3, false)] })
  expect(announced.splice(0)).toEqual([
    [playerInfo_titleAdd, { templateId: 1, endTime: 0 }],
    [playerInfo_currentTitleUpdate, 1],
    [playerInfo_titleAdd, { templateId: 2, endTime: 0 }],
    [playerInfo_currentTitleUpdate, 2],
    [playerInfo_titleAdd, { templateId: 3, endTime: 0 }],
  ])
  expect(titleList.getTitle(1)?.isNotExpired()).toBe(true)
  // The table has no title 3.
  expect(titleList.countTitlesByType(2)).toBe(1)

  const soon = gameData.serverTime.getServerTimeSec() + 60
  client.receive(TitlesAnswer, { titles: [title(1, false, 60), title(3, false, soon)] })
  client.receive(TitleWearAnswer, { titleId: 2 })
  client.receive(TitlesRemovedAnswer, { titleIds: [9, 2] })
  client.receive(TitleWearAnswer, { titleId: 0 })
  expect(announced).toEqual([
    [playerInfo_titleRemove, 2],
    [playerInfo_currentTitleUpdate, 0],
  ])
  expect([1, 3].map((id) => titleList.getTitle(id)?.isNotExpired())).toEqual([false, true])
})
