import { beforeEach, describe, expect, it, vi } from 'vitest'
import { TestClient } from '../../../test/client'
import { listen } from '../../../test/events'
import { app, gameData } from '../../core/app'
import type { EventDispatcher } from '../../core/EventDispatcher'
import { FashionsAnswer } from '../../net/fashion/fashionMessages'
import {
  DevelopInfoAnswer,
  HorseInfoAnswer,
  PartnerInfoAnswer,
  PartnerLearnAnswer,
} from '../../net/upgrade/upgradeMessages'
import { FashionTemplateInfo } from '../tables/FashionTemplateInfo'
import { FashionUpTemplateInfo } from '../tables/FashionUpTemplateInfo'
import { HorseNeidanTemplateInfo } from '../tables/HorseNeidanTemplateInfo'
import { SkillLevelInfo } from '../tables/SkillLevelInfo'
import { SkillTemplateInfo } from '../tables/SkillTemplateInfo'
import { fillList, row } from '../tables/templateFile'
import { COMMONSTATICTYPE } from '../types/CommonStaticType'
import { EVENTTYPE } from '../types/EventType'
import type { UpgSyszTotalInfo } from './UpgSyszTotalInfo'

const { style_Horse, style_Sword, style_Garniture, style_Partner, PARTNER_SKILL } = COMMONSTATICTYPE
const { ugpSys_Info_update, ugpSys_Info_update_Neidan, ugpSys_Info_horseUpgrade } = EVENTTYPE

let client: TestClient
let systems: UpgSyszTotalInfo
beforeEach(async () => {
  client = await TestClient.inGame()
  systems = gameData.upgSysTotalInfo
})

/** Collects the events of this system. */
function record(info: EventDispatcher) {
  const announced: unknown[] = []
  listen(announced, info, ugpSys_Info_update, ugpSys_Info_update_Neidan, ugpSys_Info_horseUpgrade)
  return announced
}
const own = (type: number, templateId: number, star: number) =>
  client.receive(FashionsAnswer, {
    types: [{ type, wornFashionId: 0, fashionItems: [{ templateId, star, endTime: 0 }] }],
  })
const fillStars = (...rows: [templateId: number, level: number, value: number][]) =>
  fillList(
    gameData.templates.fashionUpTemplateList,
    rows.map(([templateId, level, value]) =>
      row(FashionUpTemplateInfo, { templateId, level, attr: [{ id: 1, value }], upgradeItems: [[7, value]] }),
    ),
  )

it('the mount announces a higher stage and new pills, and keeps the other pills', () => {
  const { horseInfo } = systems
  const announced = record(horseInfo)
  const receive = (stage: number, pills: [number, number][]) => {
    client.receive(HorseInfoAnswer, { stage, level: 3, experience: 40, neidanList: new Map(pills) })
    return announced.splice(0)
  }
  const changed = [ugpSys_Info_update, style_Horse]
  const hasEaten = ugpSys_Info_update_Neidan
  expect(receive(2, [[8, 1]])).toEqual([[ugpSys_Info_horseUpgrade, 2], hasEaten, changed])
  expect(receive(2, [[9, 5]])).toEqual([hasEaten, changed])
  expect(receive(1, [[8, 1]])).toEqual([changed])
  expect(horseInfo).toMatchObject({ isActive: true, stage: 1, level: 3, experience: 40 })
  expect([...horseInfo.neidanList]).toEqual([
    [8, 1],
    [9, 5],
  ])
})

it('cloak and sword sheath share a message and are reset for a new login', () => {
  const { cloakInfo, sheathInfo } = systems
  const receive = (kind: number, level: number) =>
    client.receive(DevelopInfoAnswer, { kind, level, exp: 5, fightPower: 9, skillIdList: [{ id: 3, flag: 0 }] })
  receive(1, 12)
  receive(3, 99)
  expect(sheathInfo).toMatchObject({ isActive: true, level: 12, exp: 5, oldExpData: [-1, 0] })
  expect(cloakInfo).toMatchObject({ isActive: false, level: 1, skillIdList: [] })
  receive(2, 7)
  receive(2, 8)
  expect(cloakInfo).toMatchObject({ level: 8, oldExpData: [7, 5], skillIdList: [{ id: 3, flag: 0 }] })
  gameData.resetData()
  expect(sheathInfo).toMatchObject({ isActive: false, level: -1, oldExpData: undefined })
  expect(cloakInfo).toMatchObject({ isActive: false, level: 1, exp: 0, skillIdList: [], type: 4 })
})

it('returns the attributes of looks at their current star, or after activation', () => {
  fillStars([31, 0, 10], [31, 1, 20], [31, 2, 30], [71, 0, 70], [71, 1, 80])
  const { horseInfo, sheathInfo } = systems
  own(style_Horse, 31, 1)
  own(style_Garniture, 71, 1)
  const values = (lines: { value: number }[]) => lines.map(({ value }) => value)
  expect(values(horseInfo.getAttrList(31))).toEqual([20])
  expect(values(horseInfo.getNextAttrList(31))).toEqual([30])
  own(style_Horse, 31, 2)
  expect(values(horseInfo.getNextAttrList(31))).toEqual([30])
  // As a back ornament, and as a sheath that the player does not own
  expect([true, false].map((isGarniture) => values(sheathInfo.getFashionPropertyList(71, isGarniture)))).toEqual([
    [80],
    [70],
  ])
  expect(sheathInfo.getAttrList(71)).toEqual([])
  // The partner's window uses a single list for both cases.
  expect(values(systems.partnerInfo.getAttrList(71))).toEqual([70])
  own(style_Sword, 71, 1)
  expect(sheathInfo.isActiveFashion(71)).toBe(true)
})

describe('the partner', () => {
  const receive = (skills: [number, number][], pills: [number, number][] = []) =>
    client.receive(PartnerInfoAnswer, {
      level: 4,
      experience: 6,
      neidanList: new Map(pills),
      skillList: skills.map(([groupId, level]) => ({ groupId, level })),
      lockGroupId: [],
    })
  const marked = () => systems.partnerInfo.newSkillGroupIdList.map(({ groupId, level }) => [groupId, level])

  it('marks skills that are new since the last message, but none after a login', () => {
    const announced = record(systems.partnerInfo)
    receive([[1, 1]])
    expect(marked()).toEqual([])
    receive([
      [1, 1],
      [7, 2],
      [8, 1],
    ])
    expect(marked()).toEqual([
      [7, 2],
      [8, 1],
    ])
    receive([
      [1, 2],
      [7, 2],
    ])
    expect(marked()).toEqual([
      [7, 2],
      [1, 2],
    ])
    expect(announced).toEqual([1, 2, 3].map(() => [ugpSys_Info_update, -1]))
    gameData.resetData()
    receive([[9, 1]])
    expect(marked()).toEqual([])
  })

  it('shows whether it has learned a skill', () => {
    const show = vi.spyOn(app.tipManager.floatMessages, 'show')
    for (const result of [0, 1, 2]) client.receive(PartnerLearnAnswer, { result })
    expect(show.mock.calls).toEqual([['技能学习失败，请再接再厉！'], ['技能学习成功！']])
  })

  it('adds up the bonuses of its pills', () => {
    const { horseNeidanTemplateList } = gameData.templates
    const pill = (templateId: number, type: number, ...values: [number, number][]) => {
      const propertyList = values.map(([id, value]) => ({ id, value }))
      return row(HorseNeidanTemplateInfo, { templateId, type, propertyList })
    }
    fillList(horseNeidanTemplateList, [
      pill(5, style_Partner, [1, 10], [7, 1]),
      pill(6, style_Partner, [1, 100]),
      pill(5, style_Horse, [2, 9]),
    ])
    const { partnerInfo } = systems
    const nothing = [0, 0, 0, 0, 0, 0, 0, 0]
    expect(partnerInfo.getTotolNeidanAttr()).toEqual(nothing)
    receive(
      [],
      [
        [5, 3],
        [6, 2],
      ],
    )
    expect(partnerInfo.getNeidanAttr(5)).toEqual([0, 30, 0, 0, 0, 0, 0, 3])
    expect(partnerInfo.getNeidanAttr(4)).toEqual(nothing)
    expect(partnerInfo.getTotolNeidanAttr()).toEqual([0, 230, 0, 0, 0, 0, 0, 3])
  })

  it('lists its looks up to the next one to unlock, then the special ones', () => {
    const look = (templateId: number, s_type = 0) =>
      row(FashionTemplateInfo, { templateId, type: style_Partner, s_type })
    fillList(gameData.templates.fashionTemplateList, [look(1), look(2, 1), look(3), look(4), look(5, 1)])
    fillStars([1, 1, 4], [1, 2, 5], [3, 0, 6])
    own(style_Partner, 1, 1)
    const { partnerInfo } = systems
    expect(partnerInfo.getFashionTempIdList()).toEqual([1, 3, 2, 5])
    expect([1, 3, 4].map((id) => partnerInfo.getNeedItem(id))).toEqual([[[7, 5]], [[7, 6]], []])
  })

  it('shows each level of a skill as a separate skill', () => {
    const levels = [1, 2].map((level) =>
      row(SkillLevelInfo, { level, descArgs: `${level}0`, costItems: [[level, 1]] }),
    ) as SkillLevelInfo[]
    fillList(gameData.templates.skillTemplateList, [
      row(SkillTemplateInfo, { templateId: 60, skillType: PARTNER_SKILL, levels }),
    ])
    const [first, second] = [1, 2].map((level) => systems.partnerInfo.getSkillTempInfo(60, level))
    expect(first).toMatchObject({ templateId: 60, level: 1, levelDescArgs: '10' })
    expect(second).toMatchObject({ level: 2, levelDescArgs: '20' })
    expect(systems.partnerInfo.getSkillTempInfo(60, 3)).toBeUndefined()
  })

  it('can attack again once its skill has cooled down', () => {
    fillList(gameData.templates.skillTemplateList, [row(SkillTemplateInfo, { templateId: 60, cd: 3000 })])
    const { partnerInfo } = systems
    const now = gameData.serverTime.getServerTimeSec()
    partnerInfo.updateDefaulSkillItem(60, now)
    expect(partnerInfo.defaultSkillItemInfo?.isInCd()).toBe(true)
    gameData.serverTime.setServerTime(now + 4)
    expect(partnerInfo.defaultSkillItemInfo?.isInCd()).toBe(false)
  })
})
