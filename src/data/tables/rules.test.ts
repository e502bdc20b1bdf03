import { beforeEach, expect, it } from 'vitest'
import type { GameData } from '../../app/GameData'
import { setGameData } from '../../core/app'
import { TriggerInfo } from '../triggers/TriggerInfo'
import { CATEGORYTYPE } from '../types/CategoryType'
import { AdvanceStarInfo } from './AdvanceStarInfo'
import { CopyMissionTemplateInfo } from './CopyMissionTemplateInfo'
import { TemplateRegistry } from './TemplateRegistry'
import { fill, row } from './templateFile'

let templates: TemplateRegistry
let data: { vipInfo: { copyCounts: Record<number, object> }; furnaceInfo: object; selfPlayerInfo: object }
/** A Sunday. */
const serverTime = { getOpenServerDay: () => 5, getWeekDay: () => 7, getSecondsOfDay: () => 900 }

beforeEach(() => {
  templates = new TemplateRegistry()
  data = { vipInfo: { copyCounts: {} }, furnaceInfo: { longWenChip: 50 }, selfPlayerInfo: { career: 2, level: 50 } }
  setGameData({ templates, serverTime, ...data } as unknown as GameData)
})

const ids = (list: readonly { id: number }[] | undefined) => list?.map(({ id }) => id)
const property = (id: number, value: number) => ({ id, value })

it.each<[string, () => unknown, unknown]>([
  [
    'finds the tier of a total bonus, with gaps between the tiers',
    () => {
      const { levelAddTemplateList: list } = templates
      const tier = (id: number, type: number, lv_min: number, lv_max: number) => ({ id, type, lv_min, lv_max })
      fill(list, [tier(1, 1, 100, 150), tier(2, 1, 200, 250), tier(3, 2, 8, 15), tier(4, 2, 16, 20), tier(5, 4, 8, 9)])
      const reached = [99, 100, 150, 151, 200].map((total) => list.getInfo(1, total)?.id)
      const first = [1, 2, 4, 9].map((type) => list.getFirstOneInfo(type)?.id)
      return [reached, first, list.strenMax, list.starMax, list.getRecord(2, 4)?.lv_min, list.getRecord(1, 4)]
    },
    [[undefined, 1, 1, undefined, 2], [2, 3, 5, undefined], 200, 16, 16, undefined],
  ],
  [
    'suits of armour depend on the stage, suits of jewellery do not',
    () => {
      const tier = (id: number, suitType: number, type: number, stage: number) => ({ id, suitType, type, stage })
      fill(templates.suitLevelTemplateList, [tier(1, 1, 2, 5), tier(2, 2, 2, 5), tier(3, 2, 2, 6), tier(4, 2, 3, 5)])
      return [1, 2].map((suitType) => ids(templates.suitLevelTemplateList.getLstByType(suitType, 2, 6)))
    },
    [[1], [3]],
  ],
  [
    're-rolls have a price for each number of locked lines, and four best attributes',
    () => {
      const costs = [0, 1, 2, 3].map((locked) => [9, 10 + locked, 100 + locked])
      fill(templates.xiLianTemplateList, [{ category: CATEGORYTYPE.YIFU, costs, bestPrperty: [1, 2, 3, 4, 5, 6] }])
      const info = templates.xiLianTemplateList.getInfo(3)
      return [info?.itemNumLst, info?.needYBLst, info?.bestPrperty]
    },
    [
      [10, 11, 12, 13],
      [100, 101, 102, 103],
      [1, 2, 3, 4],
    ],
  ],
  [
    'strengthening has three groups of equipment, and jewellery joins suits of any stage',
    () => {
      const { strengthTemplateList, suitEquipTemplateList } = templates
      fill(strengthTemplateList, [{ strengthLevel: 1, propertyLst: [5, 6, 7].map((id) => [property(id, 1)]) }])
      fill(
        suitEquipTemplateList,
        [5, 6, 8, 9].map((category) => ({ type: 1, category, stage: 5, career: 2 })),
      )
      const strengthened = [1, 5, 6, 7, 8, 10, 11].map(
        (category) => strengthTemplateList.getInfo(1)?.getPropertyByCategoryId(category)?.[0]?.id,
      )
      return [strengthened, [5, 6, 8, 9].map((category) => !!suitEquipTemplateList.getInfo(1, category, 9, 1))]
    },
    [
      [5, 5, 6, 6, 7, 7, undefined],
      [false, true, true, false],
    ],
  ],
  [
    'figures map actions to animations, some with the pictures of one career',
    () => {
      const actionRows = [
        [1, 301, 2, 1],
        [5, 305, 4, 0, 3],
      ]
      fill(templates.figureTemplateList, [{ id: 1, actionRows }])
      fill(
        templates.actionTemplateList,
        [0, 999, 1].map((time, id) => ({ id, time, frameNumbers: [1] })),
      )
      const figure = templates.figureTemplateList.getFigureTemplate(1)
      const actions = [0, 1, 2].map((id) => templates.actionTemplateList.getActionTemplate(id))
      return [
        [1, 5, 9].map((action) => [figure?.getActionIdByType(action), figure?.getNeedCareer(action)]),
        actions.map((action) => [action?.isLoop, action?.stopAtLast]),
      ]
    },
    [
      [
        [301, ''],
        [305, 3],
        [-1, ''],
      ],
      [
        [true, false],
        [false, true],
        [false, false],
      ],
    ],
  ],
  [
    'dragon patterns are exchanged for chips once their mission is reached',
    () => {
      const missions = [70001, 70002, 70003].map((id) => row(CopyMissionTemplateInfo, { id }))
      fill(templates.copyTemplateList, [{ id: 70001, missions }])
      const offers = [
        [1, 50],
        [1, 51],
        [2, 50],
        [3, 50],
      ]
      const { longWenExchangeTemplateList: list } = templates
      fill(
        list,
        offers.map(([needIndex = 0, chipCost = 0], i) => ({ id: i + 1, needIndex, chipCost })),
      )
      const canExchange = () => list.recordsInOrder.map((offer) => offer.canExchange())
      const before = canExchange()
      data.vipInfo.copyCounts[70001] = { maxMissionId: 70002 }
      return [before, canExchange()]
    },
    [
      [true, false, false, false],
      [true, false, true, false],
    ],
  ],
  [
    'splits a number into a skill and its level',
    () => {
      fill(templates.shengQiTemplateList, [{ type: 1, careerSkillCodes: [1101, 1203] }, { type: 2 }])
      const artifacts = [1, 2].map((type) => templates.shengQiTemplateList.getInfo(type))
      const { skillId, maxSkillLevel } = new AdvanceStarInfo({ skillCode: 1203 })
      return [
        ...artifacts.map((artifact) => [artifact?.getCareerSkillId(), artifact?.getCareerSkillLevel()]),
        [skillId, maxSkillLevel],
      ]
    },
    [
      [12, 3],
      [0, 0],
      [12, 3],
    ],
  ],
  [
    'raises six slots in turn',
    () => {
      const slotValues = (value: number) => Array.from({ length: 6 }, (_, i) => property(i + 1, value + i))
      const { sixSlotPropertyTemplateList: list } = templates
      fill(list, [
        { maxLevel: 12, slotValues: slotValues(10) },
        { maxLevel: 24, slotValues: slotValues(20) },
      ])
      return [
        [1, 6, 12, 13, 25].map((level) => list.getSlotIncrement(level)),
        [11, 12, 24].map((level) => list.getFirstAbove(level)?.maxLevel),
      ]
    },
    [
      [10, 15, 15, 20, 0],
      [12, 24, undefined],
    ],
  ],
  [
    'announces the next function until the player reaches its level',
    () => {
      const { funPreOpenTemplateList: list } = templates
      fill(list, [
        { id: 2, startLevel: 10, endLevel: 30 },
        { id: 1, startLevel: 1, endLevel: 20 },
      ])
      return [0, 1, 19, 20, 30].map((level) => [list.getPreTemplate(level)?.id, list.getOpenTemplate(level)?.id])
    },
    [
      [undefined, undefined],
      [1, undefined],
      [1, undefined],
      [2, 1],
      [undefined, 2],
    ],
  ],
  [
    'items know how they can be used and traded',
    () => {
      const triggers = [5, 7].map((window) => new TriggerInfo({ type: 2, params: [window] }))
      const categories = [CATEGORYTYPE.PARTNER_DEVELOP, CATEGORYTYPE.GUAJICARD, 1400, 1400]
      const { itemTemplateList: list } = templates
      fill(
        list,
        categories.map((category, i) => ({
          templateId: i + 1,
          category,
          tradeFlags: i,
          triggers,
          dayLimitUse: [3, i],
        })),
      )
      const items = [1, 2, 3, 4].map((id) => list.getItem(id))
      return [
        items.map((item) => [item?.canShangJia(), item?.canSeparateCell()]),
        [5, 7, 9].map((window) => items[0]?.getTriggerByType(window)?.params[0]),
        [items[3]?.dayLimitUseType, items[3]?.dayLimitUseNum],
        [list.partnerDevelopList.map(({ templateId }) => templateId), list.offlineCardList],
        [110299, 110300, 110399, 110400].map((id) => list.hasCareerIcon(id)),
      ]
    },
    [
      [
        [false, false],
        [true, false],
        [false, true],
        [true, true],
      ],
      [5, 7, undefined],
      [3, 3],
      [[1], [2]],
      [false, true, true, false],
    ],
  ],
  [
    'finds the weekly event of the current day',
    () => {
      const event = (id: number, startDay: number, endDay: number, weekDay: number) => ({
        id,
        startDay,
        endDay,
        weekDay,
      })
      fill(templates.weeklyEventTemplateList, [
        event(1, 1, 5, 7),
        event(2, 5, 6, 6),
        event(3, 5, 6, 7),
        event(4, 1, 9, 7),
      ])
      return templates.weeklyEventTemplateList.getCurrentEvent()?.id
    },
    3,
  ],
  [
    'lists the targets of a day without the final one',
    () => {
      const targets = [
        [1, 1, 1],
        [2, 8, 1],
        [3, 1, 2],
      ]
      fill(
        templates.openDayTargetTemplateList,
        targets.map(([id = 0, type = 0, day = 0]) => ({ id, type, day })),
      )
      return ids(templates.openDayTargetTemplateList.getRecordList(1))
    },
    [1],
  ],
  [
    'VIP cards are described in the cost table',
    () => {
      const { vipTemplateList: list, costTemplateList, itemTemplateList } = templates
      fill(costTemplateList, [{ id: 166, value: 30, value2: 8, costValues: [5, 3] }])
      fill(itemTemplateList, [{ templateId: 8, category: 1400 }])
      return [
        [list.getVipCardCD(166), list.getVipCardTypeByCostId(166), list.getVipCardItemByCostId(166)?.templateId],
        [166, 167, 168].map((id) => list.getVipLevelByCostId(id)),
      ]
    },
    [
      [30, 3, 8],
      [4, 2, 1],
    ],
  ],
  [
    'titles have a type name and a battle power',
    () => {
      fill(templates.propertyTemplateList, [{ id: 1, _fightParam: 250 }])
      fill(templates.titleTemplateList, [{ id: 7, properties: [property(1, 10), property(1, 20)] }])
      const { titleTemplateList: list } = templates
      return [list.getTitleFight(7), list.getTitleFight(8), list.getTitleName(3), list.getTitleName(5)]
    },
    [75, 0, '活动称号', '称号5'],
  ],
  [
    'sorts by rank, and knows whether there is a higher record',
    () => {
      const { rankedPropertyTemplateList: list } = templates
      fill(
        list,
        [5, 9, 9, 1].map((rank, i) => ({ id: i + 1, type: 1, rank })),
      )
      return [ids(list.getTypeList(1)), [3, 4].map((id) => list.hasHigherRecord(1, id)), list.hasHigherRecord(2, 0)]
    },
    [[2, 3, 1, 4], [true, false], false],
  ],
  [
    'skills are aimed at a target, around the caster or ahead',
    () => {
      fill(
        templates.skillTemplateList,
        [0, 1, 3, 4].map((castMode, templateId) => ({ templateId, castMode })),
      )
      return [0, 1, 2, 3].map((id) => {
        const skill = templates.skillTemplateList.getSkill(id)
        return [skill?.isTargetCast(), skill?.isSelfCast(), skill?.isForwardCast()]
      })
    },
    [
      [true, false, false],
      [false, true, false],
      [false, true, false],
      [false, false, true],
    ],
  ],
  [
    'objects to gather can be hidden or depend on a task, and have a default size',
    () => {
      const { collectTemplateList: list } = templates
      fill(list, [
        { id: 1, width: 0, height: 0 },
        { id: 2, width: 10, height: 20, hideCode: 1 },
        { id: 3, hideCode: 120001 },
      ])
      const things = [1, 2, 3].map((id) => list.getCollectById(id))
      return things.map((thing) => [thing?.width, thing?.height, thing?.isHidden, thing?.taskId])
    },
    [
      [80, 100, false, 0],
      [10, 20, true, 0],
      [80, 100, false, 120001],
    ],
  ],
  [
    'the experience for a task depends on the level and the type of task',
    () => {
      fill(templates.playerLevelTemplateList, [
        {
          level: 5,
          taskExps: [
            [3, 100],
            [4, 200],
          ],
        },
      ])
      return [3, 4, 5].map((type) => templates.playerLevelTemplateList.getInfo(5)?.getExpByTaskType(type))
    },
    [100, 200, 0],
  ],
  [
    'finds moves and stages by their manual',
    () => {
      const { juexueTemplateList: moves, xiulianTemplateList: stages } = templates
      fill(moves, [
        { _groupId: 2, moveId: 1 },
        { _groupId: 1, moveId: 3 },
        { _groupId: 2, moveId: 2 },
      ])
      fill(stages, [
        { id: 1, stage: 2, activeSkillIds: [5, 6] },
        { id: 1, stage: 1, activeSkillIds: [5] },
      ])
      return [
        moves.groupIdList,
        moves.getTempInfoIndex(1, 3),
        stages.getTempInfoIndex(1, 2),
        stages.getJuexueActiveList(1),
      ]
    },
    [[2, 1], 103, 102, [5, 6]],
  ],
  [
    'separates the effects in the scene from those on the moving background',
    () => {
      const effects = [
        [1, 7, 1],
        [2, 7, 2],
        [3, 8, 1],
      ]
      const { mapEffectTemplateList: list } = templates
      fill(
        list,
        effects.map(([id = 0, mapId = 0, effectKind = 0]) => ({ id, mapId, effectKind, scaleX: 1.5 })),
      )
      return [ids(list.getEffectsByMap(7)), ids(list.getEffectsByMap(7, 2)), list.getEffectsByMap(7)[0]?.scaleX]
    },
    [[1], [2], 1.5],
  ],
])('%s', (_, look, expected) => expect(look()).toEqual(expected))
