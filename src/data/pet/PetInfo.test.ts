import { beforeEach, expect, it, vi } from 'vitest'
import { TestClient } from '../../../test/client'
import { dataOf } from '../../../test/events'
import { app, gameData } from '../../core/app'
import { SECONDS } from '../../core/utils/times'
import { PetAlertAnswer, PetsAnswer } from '../../net/pet/petMessages'
import { PetTemplateInfo } from '../tables/PetTemplateInfo'
import { fill, fillList, row } from '../tables/templateFile'
import { EVENTTYPE } from '../types/EventType'
import { PetInfoItem } from './PetInfoItem'

let client: TestClient
beforeEach(async () => {
  client = await TestClient.inGame()
})

it('a new list replaces all pets', () => {
  const { petInfo, serverTime, templates } = gameData
  const now = serverTime.getServerTimeSec()
  const updated = vi.fn()
  petInfo.addEventListener(EVENTTYPE.petInfo_update, updated, updated)
  const pet = (id: number, endTime: number, isPlay = false) => row(PetInfoItem, { id, endTime, isPlay })
  client.receive(PetsAnswer, {
    pets: [pet(1, 0), pet(3, now + SECONDS.day + 100, true), pet(2, now + 60), pet(4, now - 1)],
  })
  expect(petInfo.currentIdInPlay).toBe(3)
  expect([1, 2, 3, 4].map((id) => petInfo.getRecord(id)?.isNotExpired())).toEqual([true, true, true, false])
  expect([1, 2, 3, 4].map((id) => petInfo.getRecord(id)?.isEnoughTime())).toEqual([false, false, true, false])
  expect([1, 3].map((id) => petInfo.getPreInfoById(id)?.id)).toEqual([3, undefined])
  const pets = [1, 2, 3, 4].map((id) => row(PetTemplateInfo, { id }))
  fillList(templates.petTemplateList, pets)
  expect([1, 2, 3, 4].map((id) => petInfo.getPreTempById(id)?.id)).toEqual([3, 4, 1, 2])

  client.receive(PetsAnswer, { pets: [] })
  expect([petInfo.petList.size, petInfo.currentIdInPlay]).toEqual([0, -1])
  expect(updated).toHaveBeenCalledTimes(2)
})

it.each([
  ['the first pet with its item', 1, [500], [], 1, true],
  ['the first pet with the item that extends any pet', 1, [140001], [], 1, true],
  ['no other pet with that item', 2, [140001], [], 1, false],
  ['no pet twice', 1, [500], [1], 1, false],
  ['an upgraded pet instead of the plain one', 3, [500], [1], 1, true],
  ['no upgraded pet without the plain one', 3, [500], [2], 1, false],
  ['no pet before its career level', 1, [500], [], 0, false],
])('the player can summon %s', (_, id, held, owned, careerLevel, expected) => {
  const { petInfo, selfPlayerInfo, templates } = gameData
  const pets = [1, 2, 3, 4].map((id) => row(PetTemplateInfo, { id, active_career: 1, itemList: [[500, 1]] }))
  fillList(templates.petTemplateList, pets)
  fill(
    templates.itemTemplateList,
    [500, 140001].map((templateId) => ({ templateId })),
  )
  selfPlayerInfo.careerLevel = careerLevel
  for (const templateId of held) client.give(templateId)
  client.receive(PetsAnswer, { pets: owned.map((id) => row(PetInfoItem, { id })) })
  expect(petInfo.canCall(id)).toBe(expected)
})

it('alerts the player once before a pet expires and once afterwards, from level 50 on', () => {
  const player = Object.assign(gameData.selfPlayerInfo, { level: 49 })
  const announced = dataOf(app.eventBus, EVENTTYPE.rolePet_showAlertTips)
  const alert = (kind: number, petId: number) => client.receive(PetAlertAnswer, { kind, petId })
  alert(1, 1)
  player.level = 50
  alert(1, 2)
  gameData.petInfo.resetData()
  alert(1, 1)
  alert(2, 1)
  alert(3, 1)
  expect(announced).toEqual([
    [1, 2],
    [2, 1],
  ])
})
