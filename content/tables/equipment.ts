import { EquipTemplateInfo } from '../../src/data/tables/EquipTemplateInfo'
import { CATEGORYTYPE } from '../../src/data/types/CategoryType'
import { ItemQuality } from '../../src/data/types/ColorType'
import { FIGURETYPE } from '../../src/data/types/FigureType'
import { PANELTABTYPE } from '../../src/data/types/PanelTabType'
import { pictures } from './icons'
import {
  attack,
  attackPerLevel,
  attackShare,
  critical,
  criticalChance,
  criticalDamage,
  defence,
  defenceShare,
  dodge,
  drain,
  hit,
  life,
  lifePerLevel,
  lifeShare,
  pierce,
  recoil,
  regrowth,
  tough,
  ward,
} from './properties'
import { eight, grown, rows, upTo, type Values } from './rows'
import { addText } from './texts'
import { openTab } from './triggers'

const { XIEZI, KUZI, YIFU, HUJIAN, TOUKUI, SHOUZHUO, JIEZI, XIANGLIAN, ANQI, WUQI, HUNJIE, XINWU } = CATEGORYTYPE
export const careers = [1, 2, 3]
export const jewellery: readonly number[] = [SHOUZHUO, JIEZI, XIANGLIAN]

/** The materials of equipment, and the player's level that each needs. */
export const stages = [
  { matter: '青竹', level: 1, qualities: [2, 3] },
  { matter: '生铁', level: 15, qualities: [3, 4] },
  { matter: '寒铁', level: 35, qualities: [4, 5] },
  { matter: '流云', level: 60, qualities: [4, 5] },
  { matter: '惊雷', level: 90, qualities: [5, 6, 7] },
  { matter: '赤焰', level: 130, qualities: [5, 6, 7] },
  { matter: '龙鳞', level: 200, qualities: [5, 6, 7] },
  { matter: '天罡', level: 300, qualities: [5, 6, 7] },
]
/** From this stage on, equipment has the best qualities, is dropped by bosses and forms suits. */
export const FIRST_FINE_STAGE = 5
/** Each of the last stages also needs a further career level. */
export const CAREER_LEVELS = 3
const careerLevelOf = (stage: number) => Math.max(0, stage - stages.length + CAREER_LEVELS)

/**
 * By slot: the names, with one for each career if they differ, and the attributes of the first stage. The material comes
 * before the name, so no name begins with its last character.
 */
const slots: Record<number, { names: string[]; values: Values }> = {
  [XIEZI]: { names: ['战靴', '重靴', '锦履'], values: { [life]: 60, [dodge]: 2 } },
  [KUZI]: { names: ['虎头带', '重铠带', '锦带'], values: { [life]: 70, [defence]: 3 } },
  [YIFU]: { names: ['战袍', '重铠', '羽衣'], values: { [life]: 120, [defence]: 6 } },
  [HUJIAN]: { names: ['护肩', '重肩', '披肩'], values: { [life]: 70, [defence]: 4 } },
  [TOUKUI]: { names: ['战盔', '重盔', '羽冠'], values: { [life]: 80, [tough]: 2 } },
  [SHOUZHUO]: { names: ['手镯'], values: { [attack]: 6, [hit]: 2 } },
  [JIEZI]: { names: ['戒指'], values: { [attack]: 7, [critical]: 2 } },
  [XIANGLIAN]: { names: ['项链'], values: { [attack]: 8, [pierce]: 2 } },
  [ANQI]: { names: ['臂盾', '炮谱', '箭囊'], values: { [attack]: 10, [pierce]: 3 } },
  [WUQI]: { names: ['长枪', '重炮', '角弓'], values: { [attack]: 20, [hit]: 4 } },
}
/** Returns the icon of a stage, which may differ by career. */
const iconOf = (category: number, stage: number, career: number) =>
  category * 100 + (career ? 3 * (stage - 1) + career - 1 : stage - 1)

/**
 * Attributes that pieces can roll: the usual ones, then the best ones. Those in hundredths of a percent count as stars.
 */
const rolls: Values[] = [
  { [lifeShare]: 300, [attackShare]: 300, [defenceShare]: 300, [attackPerLevel]: 1, [lifePerLevel]: 10 },
  { [ward]: 200, [recoil]: 200, [regrowth]: 200 },
  { [criticalChance]: 300, [criticalDamage]: 800, [drain]: 200 },
]

/** The number of rolled attributes, by quality. */
const rolledLines = [0, 0, 0, 0, 1, 2, 3, 3]

/** The id of the glow around an item on the ground. */
export const dropGlow = (quality: number) => 600 + quality
/** The id of the glow on the cell of a precious item. Equipment only shows it if it has stars. */
export const cellGlow = (quality: number) => (quality > ItemQuality.orange ? FIGURETYPE.getItemEffectId(quality) : 0)

interface Piece {
  category: number
  stage: number
  quality: number
  /** 0 = all careers. */
  career?: number
}
/** Builds the id from career, stage, quality and slot, with two digits each. */
export const equipId = ({ category, stage, quality, career = 4 }: Piece) =>
  (career || 4) * 1_000_000 + stage * 10_000 + quality * 100 + category
const strength = (stage: number, quality: number) => 1.75 ** (stage - 1) * (0.7 + 0.15 * quality)

const smelt = openTab(PANELTABTYPE.shenBingCuiLian)
const { composeChangQiang, composeZhongPao, composeGongShou } = PANELTABTYPE
/** By career. */
const forges = [0, composeChangQiang, composeZhongPao, composeGongShou]
const note = addText('equip', '行走江湖，一身好行头胜过十句狠话。')

const pieces = stages.flatMap(({ qualities }, i) =>
  qualities.flatMap((quality) =>
    CATEGORYTYPE.personEquipList.flatMap((category) =>
      (jewellery.includes(category) ? [0] : careers).map((career) => ({ category, stage: i + 1, quality, career })),
    ),
  ),
)

const worn = pieces.map((piece) => {
  const { category, stage, quality, career } = piece
  const { matter = '', level = 1 } = stages[stage - 1] ?? {}
  const slot = slots[category]
  const index = Math.max(0, career - 1)
  const isBest = quality === ItemQuality.pink
  // Pieces of the last stage can be forged into better ones.
  const forge = stage === stages.length && !isBest ? forges[career] : 0
  const share = strength(stage, quality)
  return {
    category,
    templateId: equipId(piece),
    name: `${isBest ? '绝世' : ''}${matter}${slot?.names[index] ?? ''}`,
    ...pictures(iconOf(category, stage, career)),
    descriptionKey: note,
    sourceText: stage < FIRST_FINE_STAGE ? '主线任务、野外怪物' : '首领、装备寻宝、装备合成',
    quality,
    useLevel: level,
    career,
    sellPrice: Math.round(50 * share),
    effectParams: eight(stage, 0, rolledLines[quality], careerLevelOf(stage), cellGlow(quality)),
    triggers: forge ? [smelt, openTab(forge)] : [smelt],
    canHeCheng: !!forge,
    strengthMaxLv: 20 + stage * 10,
    level,
    hasJueBan: isBest && (category === WUQI || category === ANQI),
    smelterExp: Math.round(10 * share),
    canQuickUse: 1,
    exchangeIntegral: stage * quality * 10,
    sellNotice: quality >= ItemQuality.orange,
    baseProperties: grown(slot?.values ?? {}, share),
    fakeRolls: rolledLines[quality] ? rolls.slice(0, isBest ? 3 : 1).map((lines) => grown(lines, 1 + stage / 10)) : [],
  }
})

// Equipment of mounts and partners. It grows only with its quality

export const beastGear = (category: number, quality: number) => category * 1000 + quality

const beasts = [
  {
    first: CATEGORYTYPE.HORSE_CLAW,
    names: ['利爪', '獠牙', '兽甲', '兽盔', '兽鞍', '铁蹄'],
    // Nothing gives it, because no window uses it.
    from: '',
  },
  { first: CATEGORYTYPE.PARTNER_MOE, names: ['抹额', '丽带', '璎珞', '丝绦', '护符', '灵锁'], from: '世界首领' },
] as const
/** By quality. */
const grades = ['', '', '青纹', '碧纹', '紫纹', '金纹', '赤纹', '虹纹'] as const
export type BeastGearName = `${(typeof grades)[number]}${(typeof beasts)[number]['names'][number]}`
const beastValues: Values[] = [{ [attack]: 30 }, { [attack]: 24, [pierce]: 6 }, { [life]: 300 }, { [defence]: 24 }]

const wornByBeasts = beasts.flatMap(({ first, names, from }) =>
  names.flatMap((name, slot) =>
    upTo(7, 2).map((quality) => ({
      category: first + slot,
      templateId: beastGear(first + slot, quality),
      name: grades[quality] + name,
      ...pictures((first + slot) * 100 + quality - 2),
      descriptionKey: note,
      sourceText: from,
      quality,
      sellPrice: 100 * quality,
      effectParams: eight(1, 0, 1, 0, cellGlow(quality)),
      strengthMaxLv: 50,
      smelterExp: 20 * quality,
      baseProperties: grown(beastValues[slot % beastValues.length] ?? {}, 2 ** (quality - 2)),
      fakeRolls: [grown({ [life]: 100, [attack]: 10, [defence]: 10, [hit]: 5 }, quality)],
    })),
  ),
)

const tokens = [
  {
    category: HUNJIE,
    templateId: 4_000_011,
    name: '同心戒',
    ...pictures(1101),
    text: '一对素戒，内侧刻着两个人的名字。',
  },
  {
    category: XINWU,
    templateId: 4_000_012,
    name: '定情玉佩',
    ...pictures(1200),
    text: '半块玉佩。另一半在谁手里，只有月老知道。',
  },
].map(({ text, ...token }) => ({
  ...token,
  descriptionKey: addText(`item${token.templateId}`, text),
  sourceText: '月老祠',
  quality: 5,
  effectParams: eight(1),
  baseProperties: grown({ [life]: 500 }, 1),
}))

export const equipment = rows(
  EquipTemplateInfo,
  [...worn, ...wornByBeasts, ...tokens].map((piece) => ({
    maxCount: 1,
    tradeFlags: 3,
    cansell: true,
    dropEffectId: dropGlow(piece.quality),
    ...piece,
  })),
)

const COMMON_QUALITY = ItemQuality.orange
/**
 * The look of each kind of equipment on the ground, by the action that shows it. It is that of the first piece with
 * this quality.
 */
export const fallenGear = new Map(
  equipment
    .filter(({ quality }) => quality === COMMON_QUALITY)
    .reverse()
    .map((piece) => [FIGURETYPE.getDropAction(piece), piece.icon]),
)
