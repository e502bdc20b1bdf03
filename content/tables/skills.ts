import { languageTexts } from '../../src/data/language/languageTexts'
import { SkillTemplateInfo } from '../../src/data/tables/SkillTemplateInfo'
import { COMMONSTATICTYPE } from '../../src/data/types/CommonStaticType'
import { FIGHTSOUND } from '../sounds/fights'
import { castFigures, effectFigures } from './figures'
import { type Good, stock } from './goods'
import { attack, critical, defence, dodge, harder, hit, life, pierce, recoil, softer, tough } from './properties'
import { grown, idsByName, type Row, rows, upTo, type Values } from './rows'
import { addText } from './texts'

const { PARTNER_SKILL } = COMMONSTATICTYPE
type Skill = Row<typeof SkillTemplateInfo>

// How a skill is aimed
const AT_TARGET = 0
const AROUND = 1
const AHEAD = 4

/** Returns the figure of an effect. */
const shows = (effect: string) => effectFigures[effect] ?? 0

/** In the text, {0} is the damage in percent of the attack, and {1} the bonus of the skill's level. */
interface Move {
  id: number
  name: string
  text: string
  /** Played when the skill is used: a row of the client's `scriptedEffects`, or a figure. */
  effect?: number
  more?: Skill
}

/** The first level is learned at a player level, each further one ten player levels later. */
const levelsOf = (count: number, first: number, step: number, learnedAt = 1) =>
  upTo(count).map((level) => ({
    useLevel: learnedAt + (level - 1) * 10,
    level,
    descArgs: `${first + step * (level - 1)},${level * 20}`,
    newDescriptText: level % 5 ? '' : '招式大成，收发由心',
    costItems: [],
    effectParams: grown({ [attack]: 20 }, level),
  }))
const toRow = ({ id, name, text, effect = 0, more }: Move): Skill => {
  addText(`skillDes${id}`, text)
  return {
    templateId: id,
    icon: `${id}`,
    name,
    castRange: 400,
    castEffectId: effect,
    hitEffectId: shows('hit'),
    playAttackAction: true,
    autoCast: true,
    castEffectFrame: 6,
    hitEffectFrame: 12,
    damageNumberFrame: 14,
    repelFrame: 14,
    behitActionDelay: 12,
    actionTypes: [9],
    levels: levelsOf(10, 120, 15),
    ...more,
  }
}

// Careers. Each has a normal attack of three strokes, three skills that hit in a line, a fan and a circle, and a strong
// one

const strokes: Skill = { cd: 500, isComboAttack: true, actionTypes: [2, 5, 8], levels: levelsOf(1, 100, 0) }
/** Milliseconds between any two of these skills. */
const showy: Skill = { showSkillName: true, commonCDs: [600] }
const line: Skill = { ...showy, castMode: AHEAD, cd: 6000, actionTypes: [9], levels: levelsOf(10, 120, 15, 2) }
const fan: Skill = { ...showy, castMode: AHEAD, cd: 9000, actionTypes: [10], levels: levelsOf(10, 120, 15, 4) }
const circle: Skill = { ...showy, castMode: AROUND, cd: 15_000, actionTypes: [11], levels: levelsOf(10, 120, 15, 7) }
const big: Skill = {
  ...showy,
  castMode: AROUND,
  cd: 10_000,
  angerCost: 100,
  shakeScreen: true,
  shakeFrame: 40,
  actionTypes: [12],
  levels: levelsOf(10, 400, 50, 10),
}
// The hit effects and sounds of each career
const spear = { soundId: FIGHTSOUND.spearSkill }
const cannon = { soundId: FIGHTSOUND.cannonSkill, hitEffectId: shows('cannonHit') }
const bow = { soundId: FIGHTSOUND.bowSkill, hitEffectId: shows('arrowHit') }
// biome-ignore format: a table
const careerSkills = [
  { id: 4501, name: '平枪式', text: '枪出三点，每击造成{0}%伤害。', more: { ...strokes, soundId: FIGHTSOUND.spear, icon: '47', castRange: 140 } },
  { id: 4112, name: '一线穿云', text: '枪尖直贯前方，造成{0}%伤害，另加{1}点。', effect: 1000, more: { ...line, ...spear } },
  { id: 4113, name: '横扫千军', text: '横枪一扫，身前敌人受到{0}%伤害，另加{1}点。', effect: 1001, more: { ...fan, ...spear } },
  { id: 4114, name: '回马梨花', text: '枪影如雨，周身敌人受到{0}%伤害，另加{1}点，一时头昏眼花。', effect: 1002, more: { ...circle, ...spear } },
  { id: 4201, name: '奔雷破阵', text: '雷随枪走，天地变色，造成{0}%伤害。', effect: 5000, more: { ...big, soundId: FIGHTSOUND.spearBig, hitEffectId: shows('thunder') } },
  { id: 4502, name: '连珠炮', text: '一炮接一炮，每发造成{0}%伤害。', more: { ...strokes, ...cannon, soundId: FIGHTSOUND.cannon, icon: '48', castRange: 300 } },
  { id: 4122, name: '开山炮', text: '一炮轰开去路，造成{0}%伤害，另加{1}点。', effect: 2000, more: { ...line, ...cannon } },
  { id: 4123, name: '天火流星', text: '炮弹上天，落地成火，造成{0}%伤害，另加{1}点。', effect: 2001, more: { ...fan, ...cannon } },
  { id: 4124, name: '地龙翻身', text: '火药埋地，周遭敌人受到{0}%伤害，另加{1}点，一时寸步难行。', effect: 2002, more: { ...circle, ...cannon } },
  { id: 4202, name: '神火焚城', text: '万炮齐鸣，造成{0}%伤害。', effect: 2501, more: { ...big, soundId: FIGHTSOUND.cannonBig, hitEffectId: shows('inferno') } },
  { id: 4503, name: '三箭式', text: '弓开三响，每箭造成{0}%伤害。', more: { ...strokes, ...bow, soundId: FIGHTSOUND.bow, icon: '51', castRange: 360 } },
  { id: 4132, name: '穿杨', text: '百步之外，一箭穿心，造成{0}%伤害，另加{1}点。', effect: 3000, more: { ...line, ...bow } },
  { id: 4133, name: '孔雀开屏', text: '五箭齐发如屏，造成{0}%伤害，另加{1}点。', effect: 3001, more: { ...fan, ...bow } },
  { id: 4134, name: '落雁秋声', text: '箭如秋雨，周遭敌人受到{0}%伤害，另加{1}点，一时冻在原地。', effect: 3002, more: { ...circle, ...bow } },
  { id: 4203, name: '凤舞九天', text: '箭化彩凤，盘旋而下，造成{0}%伤害。', effect: shows('phoenix'), more: { ...big, soundId: FIGHTSOUND.bowBig, hitEffectId: shows('phoenixDive') } },
] as const satisfies readonly Move[]
/** Returns the level at which all careers learn the skill at this place on the pad. */
export const lessonLevel = (place: number) => [line, fan, circle, help, big][place]?.levels?.[0]?.useLevel ?? 1

const help: Skill = {
  castMode: AROUND,
  cd: 60_000,
  autoCast: false,
  playAttackAction: false,
  hitEffectId: 0,
  levels: levelsOf(10, 20, 3),
}
const assistSkills = [
  { id: 6001, name: '金钟罩', text: '运气护体，受到的伤害减少{0}%。', effect: castFigures.shield, more: help },
  {
    id: 6002,
    name: '疾风步',
    text: '脚下生风，移动速度提升{0}%，起步时无人看得见。',
    effect: castFigures.speed,
    more: help,
  },
  { id: 6003, name: '回春诀', text: '调息片刻，回复{0}%生命。', effect: castFigures.heal, more: help },
] as const satisfies readonly Move[]
/** Skills for a battle in which everybody has the same ones. */
const sharedSkills = [
  { id: 4605, name: '真身显化', text: '化出真身，威力大增。', more: help },
  { id: 4602, name: '裂空斩', text: '造成{0}%伤害。', effect: 1000, more: { ...line, ...spear } },
  { id: 4603, name: '焚天诀', text: '造成{0}%伤害。', effect: 2001, more: { ...fan, ...cannon } },
  { id: 4604, name: '寒霜阵', text: '造成{0}%伤害，一时冻住敌人。', effect: 3002, more: { ...circle, ...bow } },
] as const satisfies readonly Move[]
const numbered = (icon: number): Skill => ({ icon: `${icon}`, castMode: AT_TARGET })
/** A passive skill that improves an attribute. */
const lasting = (icon: number, attribute: number, value: number): Skill => {
  const descArgs = `${attribute > tough ? value / 100 : value}`
  const effectParams = grown({ [attribute]: value }, 1)
  return { ...numbered(icon), levels: levelsOf(1, 0, 0).map((level) => ({ ...level, descArgs, effectParams })) }
}
/** A skill that is triggered by other attacks. */
const ofWeapon = (icon: number, effect: string): Skill => ({
  ...numbered(icon),
  autoCast: false,
  playAttackAction: false,
  hitEffectId: shows(effect),
})
const otherSkills = [
  {
    id: 3104,
    name: '扑击',
    text: '野兽的本能。',
    more: { ...numbered(1), castRange: 120, hitEffectId: shows('claws') },
  },
  {
    id: 3201,
    name: '灵击',
    text: '伙伴出手，造成{0}%伤害。',
    effect: shows('spirit'),
    more: { ...numbered(8), cd: 2000 },
  },
  {
    id: 7101,
    name: '寒芒',
    text: '神兵有灵，攻击时有机会造成{0}%额外伤害。',
    more: ofWeapon(12, 'ice'),
  },
  {
    id: 7102,
    name: '炽焰',
    text: '神兵有灵，攻击时有机会灼烧敌人，造成{0}%伤害。',
    more: ofWeapon(13, 'blast'),
  },
  {
    id: 7103,
    name: '流光',
    text: '神兵有灵，攻击时有机会连射，造成{0}%伤害。',
    more: ofWeapon(30, 'arrowHit'),
  },
  { id: 7201, name: '乘风', text: '披风鼓荡，闪避提高{0}点。', more: lasting(27, dodge, 100) },
  { id: 7202, name: '踏云', text: '披风轻扬，生命提高{0}点。', more: lasting(33, life, 2000) },
  { id: 7203, name: '凌虚', text: '披风如翼，受到的伤害减少{0}%。', more: lasting(34, softer, 300) },
  { id: 7200, name: '九阳·初照', text: '击杀怪物获得的经验提高。', more: numbered(37) },
  { id: 7210, name: '九阳·炽盛', text: '所有技能的伤害提升。', more: numbered(59) },
  { id: 7220, name: '九阳·焚岳', text: '对世界首领的伤害增加。', more: numbered(40) },
  { id: 7230, name: '九阳·归元', text: '装备基础属性提高。', more: numbered(50) },
  { id: 7301, name: '剑鸣', text: '剑匣长鸣，攻击提高{0}点。', more: lasting(41, attack, 200) },
  { id: 7302, name: '剑心', text: '人剑合一，命中提高{0}点。', more: lasting(16, hit, 100) },
  { id: 7303, name: '万剑', text: '匣开万剑出，造成的伤害提高{0}%。', more: lasting(49, harder, 300) },
  { id: 7401, name: '轩辕剑意', text: '圣器之力，攻击时有机会造成{0}%伤害。', more: numbered(43) },
  { id: 7402, name: '东皇钟声', text: '圣器之力，受击时有机会免伤。', more: numbered(19) },
  { id: 7403, name: '昆仑镜光', text: '圣器之力，有机会反弹{0}%伤害。', more: numbered(44) },
  { id: 7404, name: '神农药香', text: '圣器之力，持续回复生命。', more: numbered(46) },
] as const satisfies readonly Move[]

// Moves of the martial-art manuals

/** Names of the moves by manual, in the order of the window. */
export const manualMoves: Record<number, string[]> = {
  1: ['韦驮献杵', '摘星换斗', '倒拽九牛', '出爪亮翅', '九鬼拔马', '三盘落地', '青龙探爪', '卧虎扑食'],
  2: ['龙吟', '象踏', '般若掌', '降魔'],
  3: ['小园艺菊', '浪迹天涯', '素心一剑', '玉女投梭'],
  4: ['借力', '挪移', '转阴', '还阳'],
  5: ['初阳', '正阳', '炎阳', '九阳归一'],
}
/** Icons of the moves, in the same order. The skills of the meridians use the first ones, too. */
const moveIcons: Record<number, number[]> = {
  1: [52, 11, 14, 17, 20, 23, 26, 53],
  2: [15, 18, 21, 24],
  3: [22, 25, 28, 31],
  4: [29, 32, 35, 38],
  5: [36, 39, 42, 45],
}
export const moveSkillId = (manual: number, move: number) => 7500 + manual * 20 + move
/** This skill grows with the monsters that its owner kills. They count in hundredths. */
const GROWING = moveSkillId(5, 1)
const growing: Skill = {
  levels: levelsOf(10, 120, 15).map((level) => ({ ...level, costItems: [[level.level * 50 * 100]] })),
}
const manualSkills = Object.entries(manualMoves).flatMap(([manual, names]) =>
  names.map((name, i): Move => {
    const icon = moveIcons[Number(manual)]?.[i] ?? 0
    const id = moveSkillId(Number(manual), i + 1)
    const more = { ...numbered(icon), ...(id === GROWING && growing) }
    return { id, name, text: '攻击提高{1}点。', more }
  }),
)

/** The names of a manual's first meridians. Each of them unlocks a skill with its name. */
const meridians = ([1, 2, 3, 4] as const).map((number) => languageTexts[`xiulianTxt${number}`])
export const MERIDIAN_SKILLS = meridians.length
export const meridianSkillId = (manual: number, meridian: number) => 7700 + manual * 10 + meridian
const meridianSkills = Object.entries(moveIcons).flatMap(([manual, icons]) =>
  meridians.map((name, i): Move => {
    const id = meridianSkillId(Number(manual), i + 1)
    return { id, name, text: '修炼到这一重，攻击提高{1}点。', more: numbered(icons[i] ?? 0) }
  }),
)

// Skills that partners learn from books

/** Numbered from 1. */
const partnerSkillKinds = ['暴击系', '受击系', '控制系', '通用系', '增益系'] as const
const numberOf = (kind: PartnerSkill['kind']) => partnerSkillKinds.indexOf(kind) + 1
interface PartnerSkill {
  name: string
  /** The window can show the books of a single kind. */
  kind: (typeof partnerSkillKinds)[number]
  quality: number
  values: Values
  text: string
}
const partnerSkills = [
  { name: '利爪', kind: '暴击系', quality: 3, values: { [critical]: 20 }, text: '暴击提高{1}点' },
  { name: '狂怒', kind: '暴击系', quality: 5, values: { [critical]: 60 }, text: '暴击大幅提高' },
  { name: '硬皮', kind: '受击系', quality: 3, values: { [defence]: 20 }, text: '防御提高{1}点' },
  { name: '荆棘', kind: '受击系', quality: 4, values: { [tough]: 40, [recoil]: 500 }, text: '受击时反伤{0}%' },
  { name: '缠绕', kind: '控制系', quality: 4, values: { [hit]: 40 }, text: '有{0}%机会定住敌人' },
  { name: '震慑', kind: '控制系', quality: 5, values: { [pierce]: 60 }, text: '有{0}%机会震晕敌人' },
  { name: '机敏', kind: '通用系', quality: 3, values: { [dodge]: 20 }, text: '闪避提高{1}点' },
  { name: '通灵', kind: '通用系', quality: 6, values: { [attack]: 100 }, text: '攻击提高{1}点' },
  { name: '守护', kind: '增益系', quality: 4, values: { [life]: 500 }, text: '主人生命提高{1}点' },
  { name: '同心', kind: '增益系', quality: 6, values: { [life]: 1200, [attack]: 60 }, text: '与主人同心，攻守皆增' },
] as const satisfies readonly PartnerSkill[]
export type PartnerSkillName = (typeof partnerSkills)[number]['name']
const FIRST_PARTNER_SKILL = 8001
const BOOK_LEVELS = 3
const bookId = (index: number, level: number) => 280_001 + index * 10 + level
const partnerMoves = partnerSkills.map(({ name, kind, quality, values, text }, i): Move => {
  const [points = 0] = Object.values(values)
  const levels = upTo(BOOK_LEVELS).map((level) => ({
    useLevel: 1,
    level,
    descArgs: `${level * 5},${level * points}`,
    newDescriptText: '',
    costItems: [[bookId(i, level), 1]],
    effectParams: grown(values, level),
  }))
  const more = { ...numbered(i + 1), skillType: PARTNER_SKILL, quality, partnerSkillType: numberOf(kind), levels }
  return { id: FIRST_PARTNER_SKILL + i, name, text, more }
})
export const skillBooks = stock(
  '首领、活动',
  partnerSkills.flatMap(({ name, kind, quality, text }, i) =>
    upTo(BOOK_LEVELS).map((level): Good => {
      const lesson = text.replace('{0}%', '若干').replace('{1}点', '')
      return {
        id: bookId(i, level),
        icon: 142_200 + i * BOOK_LEVELS + level,
        name: `${name}·${level}级`,
        quality,
        price: 50,
        text: `教会伙伴“${name}”：${lesson}。`,
        does: [FIRST_PARTNER_SKILL + i, level, numberOf(kind)],
      }
    }),
  ),
)

const namedSkills = [...careerSkills, ...assistSkills, ...sharedSkills, ...otherSkills]
export type SkillName = (typeof namedSkills)[number]['name']
/** Returns the id of a skill. */
export const skill = idsByName<SkillName>(namedSkills)

export const skills = rows(
  SkillTemplateInfo,
  [...namedSkills, ...manualSkills, ...meridianSkills, ...partnerMoves].map(toRow),
)

/** Skills of the divine weapon by career, and of the artifacts in their order. */
export const weaponSkills = (['寒芒', '炽焰', '流光'] as const).map(skill)
export const artifactSkills = (['轩辕剑意', '东皇钟声', '昆仑镜光', '神农药香'] as const).map(skill)
