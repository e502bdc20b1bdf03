import { AdvanceTypeInfo } from '../../src/data/tables/AdvanceTypeInfo'
import { HorseNeidanTemplateInfo } from '../../src/data/tables/HorseNeidanTemplateInfo'
import { HorseStrengthenTemplateInfo } from '../../src/data/tables/HorseStrengthenTemplateInfo'
import { HorseTemplateInfo } from '../../src/data/tables/HorseTemplateInfo'
import { NimbusTemplateInfo } from '../../src/data/tables/NimbusTemplateInfo'
import { PartnerBreakTemplateInfo } from '../../src/data/tables/PartnerBreakTemplateInfo'
import { PartnerTemplateInfo } from '../../src/data/tables/PartnerTemplateInfo'
import { PetTemplateInfo } from '../../src/data/tables/PetTemplateInfo'
import { SheathTemplateInfo } from '../../src/data/tables/SheathTemplateInfo'
import { SheathTemplateList } from '../../src/data/tables/SheathTemplateList'
import { COMMONSTATICTYPE } from '../../src/data/types/CommonStaticType'
import { NAMETYPE } from '../../src/data/types/NameType'
import { steps } from './forging'
import { item, perGood } from './goods'
import { looksOf, mountsByStage } from './looks'
import { attack, critical, defence, dodge, hit, life, pierce, tough } from './properties'
import { grown, rows, upTo, type Values } from './rows'
import { skill } from './skills'

const { style_Horse, style_Partner, style_Cloak, style_Sword, style_ShenBing } = COMMONSTATICTYPE

// The mount: a stage has ten levels, and every second stage changes its look

const MOUNT_STAGES = 8
export const mountLevels = rows(
  HorseTemplateInfo,
  upTo(MOUNT_STAGES).flatMap((stage) =>
    upTo(10).map((level) => {
      const overall = (stage - 1) * 10 + level
      const look = mountsByStage[Math.floor((stage - 1) / 2)]
      return {
        stage,
        level,
        name: `${look?.name}·${NAMETYPE.toChineseNumber(stage)}阶`,
        upgradeCost: [item('驯兽草'), stage],
        experience: 50 * overall,
        baseAttr: grown(
          { [life]: 120, [attack]: 8, [defence]: 6, [hit]: 2, [dodge]: 2, [critical]: 2, [tough]: 2 },
          overall,
        ),
        changeStyle: look?.id ?? 0,
      }
    }),
  ),
)

export const pills = rows(
  HorseNeidanTemplateInfo,
  [
    {
      type: style_Horse,
      attributes: {
        赤血丹: { [life]: 200 },
        金刚丹: { [defence]: 15 },
        疾风丹: { [attack]: 15 },
        踏雪丹: { [dodge]: 10 },
      },
    },
    {
      type: style_Partner,
      attributes: {
        灵犀丹: { [life]: 150 },
        明目丹: { [hit]: 15 },
        凝神丹: { [attack]: 20 },
        沸血丹: { [critical]: 10 },
      },
    },
  ].flatMap(({ type, attributes }) =>
    perGood<Values>(attributes).map(([templateId, values]) => ({
      templateId,
      type,
      numLimit: 50,
      propertyList: grown(values),
    })),
  ),
)

const wornByBeasts: Values[] = [
  { [attack]: 6 },
  { [pierce]: 4 },
  { [life]: 60 },
  { [defence]: 5 },
  { [hit]: 4 },
  { [tough]: 4 },
]
export const beastStrengthening = rows(
  HorseStrengthenTemplateInfo,
  [style_Horse, style_Partner].flatMap((type) =>
    // `cost` leads to a level, not away from it. Pieces begin at level 0.
    steps(50, (level) => level && 150 + level * 50).map(({ level, cost, before }) => ({
      level,
      type,
      allExp: before + cost,
      exp: cost,
      propertyList: wornByBeasts.map((values) => grown(values, level)),
    })),
  ),
)

// The partner

export const partnerLevels = rows(
  PartnerTemplateInfo,
  upTo(100).map((level) => ({
    level,
    needExp: 100 * level,
    baseAttr: grown({ [life]: 80, [attack]: 10, [hit]: 2, [critical]: 2 }, level),
  })),
)
/** Every ten levels, strengthening takes pieces with a certain quality and number of stars. */
export const breakthroughs = rows(
  PartnerBreakTemplateInfo,
  upTo(4).map((step) => ({
    level: step * 10 + 1,
    breakItems: wornByBeasts.map(() => [
      [2 + step, 0],
      [2 + step, 1],
    ]),
  })),
)

// Cloak and sword sheath: a stage has a hundred levels. Every ten levels bring a skill, up to three

const { cloakType, sheathType } = new SheathTemplateList()
const SKILL_STEP = 10
export const growingLooks = rows(
  SheathTemplateInfo,
  [
    {
      type: cloakType,
      values: { [life]: 50, [attack]: 2, [defence]: 4, [hit]: 1, [dodge]: 2, [critical]: 1, [tough]: 2 },
      skills: ['乘风', '踏云', '凌虚'] as const,
    },
    {
      type: sheathType,
      values: { [life]: 20, [attack]: 6, [defence]: 1, [hit]: 2, [dodge]: 1, [critical]: 2, [pierce]: 2 },
      skills: ['剑鸣', '剑心', '万剑'] as const,
    },
  ].flatMap(({ type, values, skills }) =>
    upTo(300).map((level) => ({
      type,
      level,
      needExp: 50 + level * 20,
      propertyList: grown(values, level),
      textList: skills.slice(0, Math.floor(level / SKILL_STEP)).map((name) => `${skill(name)}`),
    })),
  ),
)
export const nimbusStages = rows(
  NimbusTemplateInfo,
  upTo(5).map((level) => ({
    level,
    dProcessMax: level * 100,
    needNimbus: level * 10,
    bProcessMax: level * 200,
    bNeedItem: [item('天孙锦'), level],
    maxAttrList: { [life]: level * 500 },
    breakAtrrList: { [life]: level * 100 },
  })),
)

/** The names of stages and stars, for notices about everything that grows. */
export const advancement = rows(
  AdvanceTypeInfo,
  [style_ShenBing, style_Horse, style_Cloak, style_Sword, style_Partner].map((type) => ({
    type,
    rate: 1,
    stages: upTo(5).map((stage) => {
      const looks = looksOf(type)
      const { figureId = 0, name = '' } = looks[Math.min(stage, looks.length) - 1] ?? {}
      const stars = upTo(stage * 10, stage * 10 - 9).map((star) => [
        star,
        {
          star,
          properties: grown({ [attack]: 5, [life]: 50 }, star),
          itemList: [],
          exp: star * 100,
          param1: 0,
          param2: 0,
          skillCode: 0,
        },
      ])
      return { figureId, name, quality: Math.min(7, stage + 2), icon: `${type}`, stars: Object.fromEntries(stars) }
    }),
  })),
)

// Companion pets: two bring experience, two fight

/** `career` is the career level that unlocks a pet. Cards can name only the first one. */
const pets = [
  { career: 0, type: 1, values: { [life]: 500 }, price: [[item('一朵鲜花'), 1]] },
  { career: 1, type: 1, values: { [life]: 1500, [defence]: 50 }, price: [[item('一转信物'), 1]] },
  { career: 1, type: 2, values: { [life]: 3000, [attack]: 200 }, price: [[item('二转信物'), 1]] },
  { career: 1, type: 2, values: { [life]: 6000, [attack]: 500 }, price: [[item('三转信物'), 1]] },
]
export const petRows = rows(
  PetTemplateInfo,
  pets.map(({ career, type, values, price }, i) => {
    const { id = 0, name = '', text = '', figureId = 0 } = looksOf(COMMONSTATICTYPE.style_Dog)[i] ?? {}
    return {
      id: i + 1,
      name,
      active_career: career,
      type,
      propertyList: grown(values, 1),
      isAutoPick: true,
      style_bin: id,
      itemList: price,
      buffId: id,
      dayNum: 7,
      yuanbaoConsume: 50 * (i + 1),
      describe: text,
      figureId,
    }
  }),
)
