import { beforeEach, describe, expect, it, vi } from 'vitest'
import { TestClient } from '../../../test/client'
import { listen } from '../../../test/events'
import { app, gameData } from '../../core/app'
import {
  ClosetsAnswer,
  FashionsAnswer,
  FashionsExpiredAnswer,
  FashionUpdateAnswer,
  FashionWearAnswer,
} from '../../net/fashion/fashionMessages'
import { AlertPanel } from '../../ui/dialogs/AlertPanel'
import { ItemInfo } from '../items/ItemInfo'
import { FashionClosetTemplateInfo } from '../tables/FashionClosetTemplateInfo'
import { FashionStarInfo } from '../tables/FashionStarInfo'
import { FashionTemplateInfo } from '../tables/FashionTemplateInfo'
import { FashionUpTemplateInfo } from '../tables/FashionUpTemplateInfo'
import { fillList, row } from '../tables/templateFile'
import { COMMONSTATICTYPE } from '../types/CommonStaticType'
import { EVENTTYPE } from '../types/EventType'

const { style_Fashion, style_ShenBing, style_Cloak } = COMMONSTATICTYPE
// Looks
const [ROBE, GOWN, CAPE] = [11, 12, 13]
const [BLADE, AXE] = [21, 22]
/** Pays for the looks. Stars 0 and 1 cost two, the others one. */
const SILK = 500

const { fashion_infoUpdate, fashion_wornUpdate, fashion_typeUpdate, fashion_updateCloset } = EVENTTYPE
let client: TestClient
/** Announcements, in order. */
let announced: unknown[]

beforeEach(async () => {
  client = await TestClient.inGame({ career: 1, careerLevel: 2 })
  const { fashionTemplateList, fashionUpTemplateList, fashionClosetTemplateList } = gameData.templates
  const look = (templateId: number, type: number, name: string, changeJobLv: number) => {
    const stars = { 1: row(FashionStarInfo, { level: 1, requiredItems: [[SILK, 2]] }) }
    return row(FashionTemplateInfo, { templateId, type, name, changeJobLv, careerSexType: 1, stars })
  }
  fillList(fashionTemplateList, [
    look(ROBE, style_Fashion, '青衫', 1),
    look(GOWN, style_Fashion, '锦袍', 1),
    look(CAPE, style_Fashion, '龙袍', 3),
    look(BLADE, style_ShenBing, '雪刃', 0),
    look(AXE, style_ShenBing, '开山', 0),
  ])
  fillList(
    fashionUpTemplateList,
    [ROBE, GOWN, BLADE, AXE].flatMap((templateId) =>
      Array.from({ length: 12 }, (_, level) =>
        row(FashionUpTemplateInfo, { templateId, level, upgradeItems: [[SILK, level < 2 ? 2 : 1]] }),
      ),
    ),
  )
  fillList(
    fashionClosetTemplateList,
    [0, 100, 300].map((exp, i) => row(FashionClosetTemplateInfo, { type: style_Fashion, level: i + 1, exp })),
  )
  announced = []
  listen(announced, gameData.fashionInfo, fashion_infoUpdate, fashion_wornUpdate, fashion_updateCloset)
  listen(announced, app.eventBus, fashion_typeUpdate)
})

const item = (templateId: number, star = 1) => ({ templateId, star, endTime: 0 })
const own = (type: number, wornFashionId: number, ...fashionItems: ReturnType<typeof item>[]) =>
  client.receive(FashionsAnswer, { types: [{ type, wornFashionId, fashionItems }] })
const give = (count: number) => {
  gameData.bagInfo.bagLists[1] = [Object.assign(new ItemInfo(), { templateId: SILK, count })]
}

describe('looks', () => {
  it('are announced from the second list on, and a list replaces only its own types', () => {
    own(style_Fashion, ROBE, item(ROBE), item(GOWN))
    expect(announced).toEqual([])
    own(style_ShenBing, BLADE, item(BLADE))
    own(style_Fashion, GOWN, item(GOWN))
    expect(announced).toEqual([
      [fashion_wornUpdate, [style_ShenBing, BLADE]],
      [fashion_wornUpdate, [style_Fashion, GOWN]],
    ])
    const { fashionInfo } = gameData
    expect([ROBE, GOWN].map((id) => fashionInfo.getFashionItem(style_Fashion, id)?.star)).toEqual([undefined, 1])
    expect(fashionInfo.getFashionItem(style_ShenBing, BLADE)).toBeDefined()
  })

  it('are presented when they are new', () => {
    own(style_Fashion, 0)
    const update = (type: number, star: number) => client.receive(FashionUpdateAnswer, { type, item: item(GOWN, star) })
    update(style_Fashion, 1)
    update(style_Fashion, 2)
    update(10_000, 1)
    expect(announced).toEqual([
      [fashion_typeUpdate, { type: style_Fashion, value: GOWN }],
      [fashion_infoUpdate, [style_Fashion, GOWN]],
      [fashion_infoUpdate, [style_Fashion, GOWN]],
      [fashion_infoUpdate, [10_000, GOWN]],
    ])
    expect(gameData.fashionInfo.getFashionItem(style_Fashion, GOWN)?.star).toBe(2)
  })

  it('change the own figure when the player wears them', () => {
    own(style_Fashion, 0, item(ROBE))
    client.receive(FashionWearAnswer, { type: style_Fashion, templateId: ROBE })
    client.receive(FashionWearAnswer, { type: style_Cloak, templateId: 9 })
    expect(announced).toEqual([[fashion_wornUpdate, [style_Fashion, ROBE]]])
    const figure = gameData.selfPlayerInfo.figureStyle
    expect([figure?.getStyleValue(style_Fashion), figure?.getStyleValue(style_Cloak)]).toEqual([ROBE, 0])
  })

  it('are taken off when they expire, and the player is told', () => {
    own(style_Fashion, CAPE, item(GOWN), item(ROBE), item(CAPE))
    const { fashionInfo } = gameData
    expect(fashionInfo.getFashionInfo(style_Fashion)?.getCurrentHuanxing()).toBe(CAPE)
    const show = vi.spyOn(AlertPanel.prototype, 'show')
    client.receive(FashionsExpiredAnswer, { templateIds: [CAPE, 999, BLADE] })
    expect(announced).toEqual([
      [fashion_wornUpdate, [style_Fashion, 0]],
      [fashion_infoUpdate, [style_Fashion, CAPE]],
    ])
    expect(show).toHaveBeenCalledWith(1, '您的[0xFFFF00]龙袍、雪刃[-]已到期，效果消失！')
    // Both remaining looks require the same career level.
    expect(fashionInfo.getFashionInfo(style_Fashion)?.getCurrentHuanxing()).toBe(ROBE)
  })

  it.each([
    ['not owned and paid', ROBE, undefined, 2, { canActive: true, canUpgrade: false }],
    ['not owned and not paid', ROBE, undefined, 1, { canActive: false, canUpgrade: false }],
    ['not owned, above the career level', CAPE, undefined, 9, { canActive: false, canUpgrade: false }],
    ['owned and paid', ROBE, 1, 1, { canActive: false, canUpgrade: true }],
    ['owned and not paid', ROBE, 1, 0, { canActive: false, canUpgrade: false }],
    ['owned at the top', ROBE, 11, 9, { canActive: false, canUpgrade: false }],
  ])('can be activated or upgraded: %s', (_, id, star, silk, expected) => {
    own(style_Fashion, 0, ...(star ? [item(id, star)] : []))
    give(silk)
    const { fashionInfo } = gameData
    const canActive = fashionInfo.canActive(id, style_Fashion)
    expect({ canActive, canUpgrade: fashionInfo.canUpgrade(id, style_Fashion) }).toEqual(expected)
  })

  it.each([
    [undefined, 2, 1],
    [undefined, 1, 0],
    [9, 1, 2],
    [9, 0, 3],
    [10, 9, 3],
  ])('of the divine weapon at star %s with %i silk are in state %i', (star, silk, state) => {
    own(style_ShenBing, star ? BLADE : 0, item(AXE, 10), ...(star ? [item(BLADE, star)] : []))
    give(silk)
    const states = [BLADE, AXE].map((templateId) =>
      gameData.fashionInfo.getShenBingState(row(FashionTemplateInfo, { templateId }) as FashionTemplateInfo),
    )
    expect(states).toEqual([state, 0])
  })
})

describe('a closet', () => {
  it('takes spare material of looks with at least 5 stars and can level up once it has enough experience', () => {
    const { fashionInfo } = gameData
    const able = () => [fashionInfo.closetCanResolve(style_Fashion), fashionInfo.closetCanUpgrade(style_Fashion)]
    give(1)
    expect(able()).toEqual([false, false])
    own(style_Fashion, 0, item(ROBE, 4))
    client.receive(ClosetsAnswer, { closets: [{ type: style_Fashion, level: 2, exp: 299 }] })
    expect(announced).toEqual([[fashion_updateCloset, [style_Fashion]]])
    expect(able()).toEqual([false, false])
    own(style_Fashion, 0, item(ROBE, 5))
    client.receive(ClosetsAnswer, { closets: [{ type: style_Fashion, level: 2, exp: 300 }] })
    expect(able()).toEqual([true, true])
    client.receive(ClosetsAnswer, { closets: [{ type: style_Fashion, level: 3, exp: 999 }] })
    gameData.bagInfo.bagLists[1] = []
    expect(able()).toEqual([false, false])
  })
})

it('returns the names of cloak levels', () => {
  const names = [1, 11, 111, 1000].map((level) => gameData.fashionInfo.getStrbyStateByType(level))
  expect(names).toEqual(['超凡0段', '超凡1段', '出尘1段', '无双9段'])
})
