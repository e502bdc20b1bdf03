import { beforeEach, expect, it } from 'vitest'
import { TestClient } from '../../../test/client'
import { app, gameData } from '../../core/app'
import { ComposeTemplateInfo } from '../../data/tables/ComposeTemplateInfo'
import { fillList, row } from '../../data/tables/templateFile'
import { MODULETYPE } from '../../data/types/ModuleType'
import { beginServerDay } from '../../gallery/beginServerDay'
import { ComposeAnswer, ComposeRequest } from '../../net/bag/bagMessages'
import { ExchangeCountsAnswer } from '../../net/welfare/welfareMessages'

const WORDS = [1, 2]
const FIRST = 765
/** The last exchange has a limit that the whole server shares. */
const LAST = 768

let client: TestClient
beforeEach(async () => {
  client = await TestClient.inGame({ level: 50, warehouseCapacity: 20 })
  const ids = [765, 766, 767, 768]
  fillList(
    gameData.templates.composeTemplateList,
    ids.map((id) => row(ComposeTemplateInfo, { id, type: 999, needItems: WORDS.map((word) => [word, 1]) })),
  )
  beginServerDay(1)
})

const tellLeft = (left: number) =>
  client.receive(ExchangeCountsAnswer, {
    counts: new Map([
      [FIRST, -1],
      [LAST, left],
    ]),
  })
/** Taps the button with this index and returns all requested exchanges. */
const tapExchange = (place: number) => {
  const buttons = client.nodes.filter(({ name }) => name === 'exchangeBtn')
  const button = buttons[place]
  if (button) client.tap(button)
  return client.sent(ComposeRequest).map(({ recipeId }) => recipeId)
}

it('shows which exchanges are left and for how long', () => {
  for (const word of WORDS) client.give(word)
  client.open(MODULETYPE.openKuangHuan)
  expect(client.sees('不限', '0次')).toEqual([])
  tellLeft(0)
  expect(client.sees('全服剩余：', '不限', '0次')).toHaveLength(3)
  tellLeft(7)
  expect(client.sees('7', '0次')).toEqual(['7'])
})

it('sends one request until the answer, and only if the bag has room', () => {
  for (const word of WORDS) client.give(word, { count: 2 })
  client.open(MODULETYPE.openKuangHuan)
  tellLeft(7)
  expect(tapExchange(0)).toEqual([FIRST])
  client.seconds(1)
  expect(tapExchange(0)).toEqual([FIRST])
  client.receive(ComposeAnswer, { recipeId: FIRST, success: true })
  client.seconds(1)
  expect(tapExchange(0)).toEqual([FIRST, FIRST])
  client.receive(ComposeAnswer, { recipeId: FIRST, success: true })
  gameData.selfPlayerInfo.warehouseCapacity = 2
  client.seconds(1)
  expect(client.textsAfter(() => tapExchange(0), '背包已满，请清理背包再兑换')).toHaveLength(1)
  expect(client.sent(ComposeRequest)).toHaveLength(2)
})

it('counts new words only after the next exchange, but lost ones at once', () => {
  client.open(MODULETYPE.openKuangHuan)
  expect(tapExchange(0)).toEqual([])
  for (const word of WORDS) client.give(word)
  tellLeft(0)
  expect(tapExchange(3)).toEqual([])
  expect(tapExchange(0)).toEqual([FIRST])
})

it('ends with the eighth day', () => {
  for (const word of WORDS) client.give(word)
  beginServerDay(8)
  client.open(MODULETYPE.openKuangHuan)
  client.seconds(1)
  expect(client.sees('活动已结束')).toEqual([])
  beginServerDay(9)
  app.eventBus.announce(gameData.eventTypes.global_dayUpdate)
  client.seconds(1)
  expect(client.sees('活动已结束')).toHaveLength(1)
  expect(tapExchange(0)).toEqual([])
})
