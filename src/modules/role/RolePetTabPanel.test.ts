import { beforeEach, expect, it } from 'vitest'
import { places } from '../../../content/tables/places'
import { TestClient } from '../../../test/client'
import { app, gameData } from '../../core/app'
import { SECONDS } from '../../core/utils/times'
import { PetInfoItem } from '../../data/pet/PetInfoItem'
import { row } from '../../data/tables/templateFile'
import { MODULETYPE } from '../../data/types/ModuleType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { PetAlertAnswer, PetCallRequest, PetLookRequest, PetPlayRequest, PetsAnswer } from '../../net/pet/petMessages'
import { NxImageButton } from '../../ui/display/NxImageButton'

const TIMELY_ITEM = 140_001
const prices = { 1: 250_101, 2: 141_601, 3: 141_602 }

let client: TestClient
beforeEach(async () => {
  client = await TestClient.onMap(places.town, { level: 60, careerLevel: 3 })
})

type Pet = { id: number; days?: number; isPlay?: boolean; isBan?: boolean; lookApplied?: boolean }
const own = (...pets: Pet[]) =>
  client.receive(PetsAnswer, {
    pets: pets.map(({ days = 3, ...pet }) =>
      row(PetInfoItem, { ...pet, endTime: gameData.serverTime.getServerTimeSec() + days * SECONDS.day }),
    ),
  })
const open = () => client.open(MODULETYPE.role, PANELTABTYPE.rolePet)
const nameOf = (id: number) => gameData.templates.petTemplateList.getRecord(id)?.name ?? ''
/** Returns the selected pet, whose name is shown below. */
const chosen = () => [1, 2, 3, 4].find((id) => client.sees(nameOf(id)).length)

it.each<[string, number[], Pet[], number, string[]]>([
  ['nothing', [], [], 1, ['未召唤']],
  ['the price of the second pet', [prices[2]], [], 2, ['召 唤']],
  ['an active pet', [], [{ id: 2, isPlay: true }], 1, ['未召唤']],
  ['an inactive pet', [], [{ id: 2 }], 2, ['已召唤', '出 战']],
  ['an expiring pet', [], [{ id: 1, days: 0.8 }], 1, ['延长时间', '出 战']],
  ['a pet whose upgrade is inactive', [], [{ id: 1, isBan: true }, { id: 3 }], 1, []],
  [
    'a pet whose upgrade is active',
    [],
    [
      { id: 1, isBan: true },
      { id: 3, isPlay: true },
    ],
    1,
    ['幻化外形'],
  ],
  [
    'a pet whose look is applied',
    [],
    [
      { id: 1, isBan: true, lookApplied: true },
      { id: 3, isPlay: true },
    ],
    1,
    ['取消幻化'],
  ],
])('offers the possible actions with %s', (_, items, pets, id, captions) => {
  for (const item of items) client.give(item)
  own(...pets)
  open()
  const all = ['未召唤', '召 唤', '已召唤', '延长时间', '幻化外形', '取消幻化', '出 战']
  const shown = client.nodes.flatMap((node) => (node instanceof NxImageButton ? node.getCaption() : []))
  expect([chosen(), all.filter((caption) => shown.includes(caption))]).toEqual([id, captions])
})

it('calls a pet, sends it along, upgrades it after a question, and applies its look', () => {
  client.give(prices[1])
  open()
  // The answer has not arrived yet.
  client.tapText('召 唤', '召 唤')
  own({ id: 1 })
  client.tapText('出 战')
  client.give(prices[3])
  app.layerManager.closeAllPanels()
  open()
  expect(chosen()).toBe(3)
  client.tapText('召 唤', '确 认')
  own({ id: 1, isBan: true }, { id: 3, isPlay: true })
  app.layerManager.closeAllPanels()
  open()
  client.tapText('幻化外形')
  const called = [1, 3].map((petId) => expect.objectContaining({ petId, withIngots: false }))
  expect(client.sent(PetCallRequest)).toEqual(called)
  expect(client.sent(PetPlayRequest)).toEqual([expect.objectContaining({ petId: 1 })])
  expect(client.sent(PetLookRequest)).toEqual([expect.objectContaining({ petId: 1, isOn: true })])
})

it.each<[string, number | undefined, number, { withIngots: boolean }[]]>([
  ['the item for all pets', TIMELY_ITEM, 0, [{ withIngots: false }]],
  ['the item that calls it', prices[1], 0, [{ withIngots: false }]],
  ['ingots', undefined, 50, [{ withIngots: true }]],
  ['nothing', undefined, 49, []],
])("extends a pet's time with %s", (_, item, yb, requests) => {
  if (item) client.give(item)
  gameData.selfPlayerInfo.moneyInfo.yb = yb
  own({ id: 1, days: 0.5 })
  open()
  client.tapText('延长时间', '确 认')
  expect(client.sent(PetCallRequest)).toEqual(requests.map((request) => expect.objectContaining(request)))
  expect(client.sees('您的元宝不足\n\n是否充值?')).toHaveLength(requests.length ? 0 : 1)
})

it('sends a useful pet along after five seconds', () => {
  app.panelManager.showPanel('RolePetRecommendedTips', 1)
  client.tick()
  expect(client.sees('小黄未出战', '出战（5秒）')).toHaveLength(2)
  client.seconds(4.5)
  expect(client.sent(PetPlayRequest)).toEqual([])
  client.seconds(2)
  expect([client.sent(PetPlayRequest).length, client.sees('小黄未出战')]).toEqual([1, []])
})

it('leads from the warning about an expiring pet to its extension', () => {
  own({ id: 1, days: 130 / 1440 })
  client.receive(PetAlertAnswer, { kind: 2, petId: 1 })
  expect(client.sees('即将过期', '剩余不足3小时')).toHaveLength(2)
  client.give(prices[1])
  client.tapText('前往续费')
  expect(client.sees('即将过期', '延长时间')).toEqual(['延长时间'])
})

it.each<[string, Pet[]]>([
  ['extended', [{ id: 1, days: 7.1 }]],
  ['upgraded', [{ id: 1, days: 0.1, isBan: true }, { id: 3 }]],
])('the warning about an expiring pet closes when the pet is %s', (_, pets) => {
  own({ id: 1, days: 0.1 })
  client.receive(PetAlertAnswer, { kind: 2, petId: 1 })
  own({ id: 1, days: 0.1, isPlay: true })
  expect(client.sees('即将过期')).toHaveLength(1)
  own(...pets)
  expect(client.sees('即将过期')).toEqual([])
})
