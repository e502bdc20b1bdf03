import { FashionClosetTemplateInfo } from '../../src/data/tables/FashionClosetTemplateInfo'
import { FashionTemplateInfo } from '../../src/data/tables/FashionTemplateInfo'
import { FashionUpTemplateInfo } from '../../src/data/tables/FashionUpTemplateInfo'
import { CATEGORYTYPE } from '../../src/data/types/CategoryType'
import { COMMONSTATICTYPE } from '../../src/data/types/CommonStaticType'
import {
  armoury,
  type CareerNumber,
  cloaks as drapery,
  dressed,
  ornaments as packs,
  sheaths as scabbards,
} from '../art/figures/wardrobe'
import { type Body, effect, effectFigures, ownFigure } from './figures'
import { type Good, stock } from './goods'
import { attack, critical, defence, dodge, hit, life, powerOf, tough } from './properties'
import { grown, rows, upTo, type Values } from './rows'

const s = COMMONSTATICTYPE
/** The id of a look plus this is the id of its token, the item that brings it. */
const TOKENS = 200_000

interface Fashion<Name extends string = string> {
  id: number
  style: number
  name: Name
  figureId: number
  drawing: Body | { effect: string }
  text: string
  /** 0 = all careers. */
  career?: number
  kind?: number
  careerLevel?: number
  /** Days that the look lasts. Unlimited by default. */
  days?: number
  /** The server's day from which on it is shown. */
  firstDay?: number
  /** A look that the player must own first. 0 = none. */
  needs?: number
}

/** Returns a version for each career. */
const forCareers = <Name extends string>(draw: (career: CareerNumber) => Fashion<Name>) =>
  ([1, 2, 3] as const).map(draw)

const clothes = (
  [
    { name: '江湖布衣', text: '走南闯北，全靠这一身。' },
    { name: '听雨', text: '蓑衣斗笠，雨打一路，心里是干的。' },
    { name: '踏雪', text: '雪地里走过，不留一个脚印。' },
    { name: '破阵', text: '甲片作响，千军先退三步。' },
    { name: '惊鸿', text: '羽衣一展，看的人忘了眨眼。' },
    { name: '凌霄', text: '金线绣的云龙，远看像在飞。' },
  ] as const
).flatMap(({ name, text }, i) =>
  forCareers((career) => ({
    id: i ? 160_100 + i * 10 + career : 160_021 + career,
    style: s.style_Fashion,
    name,
    figureId: 100_801 + career * 10_000 + i,
    drawing: { layer: 'body', look: dressed(career, i) },
    text,
    career,
  })),
)

const divineWeapons = (
  [
    { 1: '白蜡枪', 2: '虎蹲炮', 3: '柘木弓' },
    { 1: '沥泉', 2: '震天雷', 3: '落月' },
    { 1: '龙胆', 2: '红夷', 3: '追日' },
    { 1: '霸王', 2: '神火飞鸦', 3: '轩辕' },
  ] as const
).flatMap((names, i) =>
  forCareers((career) => ({
    id: i ? 161_100 + i * 10 + career : 161_000 + career,
    style: s.style_ShenBing,
    name: names[career],
    figureId: 100_001 + career * 10_000 + i,
    drawing: { layer: 'weapon', look: { ...dressed(career), weapon: armoury[career][i] } },
    text: '神兵择主，出鞘必有回响。',
    career,
  })),
)

const cloaks = (['青云披风', '流霞披风', '惊鸿披风', '踏浪披风'] as const).flatMap((name, i) =>
  forCareers((career) => ({
    id: i ? 162_100 + i * 10 + career : 162_000 + career,
    style: s.style_Cloak,
    name,
    figureId: 50_001 + (career - 1) * 100 + i,
    drawing: { layer: 'cloak', look: { ...dressed(career), ...drapery[i] } },
    text: '风起时，人未动，披风先走了。',
    career,
    careerLevel: i,
  })),
)

const sheaths = (['竹节剑匣', '乌木剑匣', '鎏金剑匣', '九剑剑匣'] as const).flatMap((name, i) =>
  forCareers((career) => ({
    id: 170_001 + (career - 1) * 10 + i,
    style: s.style_Sword,
    name,
    figureId: 40_001 + (career - 1) * 100 + i,
    drawing: { layer: 'back', look: { ...dressed(career), ...scabbards[i] } },
    text: '剑不出匣，已觉寒意。',
    career,
    kind: i < 2 ? 0 : 1,
  })),
)

/** Lanterns appear on the third day. */
const firstDays: Record<string, number> = { 灯笼: 3 }
const ornaments = (['护心镜', '纸鸢', '琉璃翼', '画卷', '灯笼', '折扇'] as const).flatMap((name, i, { length }) =>
  forCareers((career) => ({
    id: 180_001 + (career - 1) * 10 + i,
    style: s.style_Garniture,
    name,
    figureId: 41_001 + (career - 1) * 100 + i,
    drawing: { layer: 'back', look: { ...dressed(career), ...packs[i] } },
    text: '背在身后，看的是别人，美的是自己。',
    career,
    kind: i < length - 1 ? 2 : 1,
    firstDay: firstDays[name] ?? 1,
  })),
)

/** Mounts: first those that come with a training stage, then those that come with an item. */
const BY_STAGE = 3
const mounts = (
  [
    { id: 164_001, name: '枣红马', mount: 'horse', kind: BY_STAGE, text: '老镖局退下来的马，认路。' },
    { id: 164_002, name: '九色鹿', mount: 'deer', kind: BY_STAGE, text: '林间偶遇，愿意驮你一程。' },
    { id: 164_003, name: '斑斓虎', mount: 'tiger', kind: BY_STAGE, text: '喂饱了，它便是猫。' },
    { id: 164_004, name: '云中鹤', mount: 'crane', kind: BY_STAGE, text: '日行千里，不沾尘土。' },
    { id: 164_101, name: '踏焰驹', mount: 'emberHorse', kind: 0, text: '四蹄生火，过处草焦。' },
    { id: 164_102, name: '白额虎', mount: 'whiteTiger', kind: 0, text: '山君下山，百兽让路。' },
    { id: 164_103, name: '灰驴', mount: 'donkey', kind: 0, text: '它不走，谁劝都没用；它要走，谁也拦不住。' },
    { id: 164_104, name: '青牛', mount: 'buffalo', kind: 0, text: '骑牛出关的人，从不赶时间。' },
    { id: 164_105, name: '雪狼', mount: 'snowWolf', kind: 0, text: '雪原上独来独往，只为你低过头。' },
    { id: 164_106, name: '竹熊', mount: 'panda', kind: 0, text: '走三步，吃一口，江湖不远。' },
    { id: 164_107, name: '酒葫芦', mount: 'gourd', kind: 0, text: '腾云靠它，解愁也靠它。' },
    { id: 164_108, name: '麒麟', mount: 'qilin', kind: 0, text: '瑞兽踏火而来，不伤一草一木。' },
    { id: 164_109, name: '云狮', mount: 'cloudLion', kind: 0, text: '一身云气，一声吼散半天霞。' },
    { id: 164_110, name: '纸龙', mount: 'paperDragon', kind: 0, text: '元宵夜里扎的龙，谁给点了睛？' },
  ] as const
).map(
  ({ id, name, mount, kind, text }, i): Fashion<typeof name> => ({
    id,
    style: s.style_Horse,
    name,
    figureId: 30_001 + i,
    drawing: { mount },
    text,
    kind,
    days: mount === 'paperDragon' ? 7 : 0,
  }),
)

/** These looks are unlocked one after the other. */
const PLAIN = 0
/** These looks can be unlocked at any time. */
const SPECIAL = 1
/** The partner that each of these requires. The window lists only the next one of those that follow each other. */
const forerunners: Record<string, string> = { 玉女: '灵童', 醉僧: '玉女', 墨客: '小乞儿' }
const partners = (
  [
    { id: 163_001, name: '灵童', creature: 'spiritBoy', kind: PLAIN, text: '葫芦里蹦出来的娃娃，力气不小。' },
    { id: 163_002, name: '玉女', creature: 'spiritGirl', kind: PLAIN, text: '踏云而来，爱听曲子。' },
    {
      id: 163_003,
      name: '醉僧',
      creature: 'tippler',
      kind: PLAIN,
      text: '念经时最安静，打架时最凶，喝酒时两样都占。',
    },
    { id: 163_101, name: '雪刃', creature: 'snowBlade', kind: SPECIAL, text: '只在落雪的夜里露过面。' },
    { id: 163_102, name: '小乞儿', creature: 'urchin', kind: SPECIAL, text: '碗是空的，消息是满的。' },
    { id: 163_103, name: '猎女', creature: 'huntress', kind: SPECIAL, text: '三里外的兔子，听见她的名字就跑。' },
    { id: 163_104, name: '药婆', creature: 'granny', kind: SPECIAL, text: '篓里的草，一半救人，一半救急。' },
    {
      id: 163_105,
      name: '墨客',
      creature: 'calligrapher',
      kind: SPECIAL,
      text: '一笔下去，纸背透风。小乞儿引见的人，他才肯见。',
    },
    { id: 163_106, name: '铁汉', creature: 'smithGiant', kind: SPECIAL, text: '打铁打惯了，见什么都想来一锤。' },
    { id: 163_107, name: '灯娘', creature: 'lampMaiden', kind: SPECIAL, text: '她走在前头，夜路就短了。' },
  ] as const
).map(
  ({ id, name, creature, kind, text }, i, all): Fashion<typeof name> => ({
    id,
    style: s.style_Partner,
    name,
    figureId: 31_001 + i,
    drawing: { creature },
    text,
    kind,
    needs: all.find((other) => other.name === forerunners[name])?.id ?? 0,
  }),
)

const pets = (
  [
    { id: 165_001, name: '小黄', creature: 'hound', text: '见谁都摇尾巴，见坏人才咬。' },
    { id: 165_002, name: '赤狐', creature: 'fox', text: '偷鸡摸狗是它，捡钱也是它。' },
    { id: 165_003, name: '玉兔', creature: 'rabbit', text: '耳朵比谁都灵。' },
    { id: 165_004, name: '滚滚', creature: 'panda', text: '打架靠滚，吃饭靠抢。' },
  ] as const
).map(
  ({ id, name, creature, text }, i): Fashion<typeof name> => ({
    id,
    style: s.style_Dog,
    name,
    figureId: 32_001 + i,
    drawing: { creature },
    text,
  }),
)

const footprints = (
  [
    { name: '步步生莲', effect: 'lotusStep', text: '走过的地方，莲花替你记着。' },
    { name: '踏火', effect: 'emberStep', text: '脚下生烟，不是走得急，是心里热。' },
    { name: '点墨', effect: 'inkStep', text: '一步一点，走完便是一幅画。' },
  ] as const
).map(
  ({ name, effect, text }, i): Fashion<typeof name> => ({
    id: 166_001 + i,
    style: s.style_Footprint,
    name,
    figureId: 33_001 + i,
    drawing: { effect },
    text,
  }),
)

const everything = [
  ...[...clothes, ...divineWeapons, ...cloaks, ...sheaths, ...ornaments],
  ...[...mounts, ...partners, ...pets, ...footprints],
]
export type LookName = (typeof everything)[number]['name']
export const looks: readonly Fashion<LookName>[] = everything
export const looksOf = (style: number) => looks.filter((look) => look.style === style)
export const mountsByStage = mounts.filter(({ kind }) => kind === BY_STAGE)
const sizes: Record<number, Parameters<typeof ownFigure>[3]> = {
  [s.style_Horse]: { bodyWidth: 110, bodyHeight: 170 },
  [s.style_Dog]: { bodyHeight: 70 },
}
/** Corrects the position and size of the widest mounts in windows. */
const places: { [Name in LookName]?: Parameters<typeof ownFigure>[4] } = {
  九色鹿: { panelOffsetX: -20 },
  斑斓虎: { panelOffsetX: 6, panelScale: 0.8 },
  云中鹤: { panelOffsetX: 4, panelScale: 0.8 },
}
/** Partners who glide on an effect instead of walking. */
const glides: { [Name in LookName]?: string } = { 玉女: 'speed' }
for (const { name, figureId, style, drawing } of looks) {
  if ('effect' in drawing) {
    effect(figureId, drawing.effect)
    continue
  }
  const _adtFigureId = effectFigures[glides[name] ?? ''] ?? 0
  ownFigure(figureId, `figure${figureId}`, drawing, { ...sizes[style], _adtFigureId }, places[name])
}

const values: Record<number, Values> = {
  [s.style_Fashion]: { [life]: 400, [defence]: 20, [attack]: 20 },
  [s.style_ShenBing]: { [attack]: 60, [critical]: 10 },
  [s.style_Horse]: { [life]: 600, [attack]: 30, [defence]: 30 },
  [s.style_Cloak]: { [life]: 500, [tough]: 15 },
  [s.style_Sword]: { [attack]: 50, [hit]: 15 },
  [s.style_Garniture]: { [attack]: 30, [hit]: 10, [critical]: 10 },
  [s.style_Partner]: { [life]: 300, [attack]: 40 },
  [s.style_Dog]: { [life]: 200 },
  [s.style_Footprint]: { [dodge]: 15, [life]: 200 },
}
const topStar = (style: number) => (style === s.style_ShenBing ? 10 : 5)
/** The token brings the look, unless training does. Each star takes more tokens. */
const price = ({ id, style, kind }: Fashion, star: number) =>
  star || style !== s.style_Horse || kind !== BY_STAGE ? [[id + TOKENS, Math.max(1, star)]] : []

/** A token shows the look itself, in a picture of its own. */
export const iconOf = ({ id }: Pick<Fashion, 'id'>) => id + TOKENS
const ICON_SHEET = 4
/** The picture that flies into the bag for all looks. */
const FLYING_CLOTH = 223_500
/** Closet experience for tokens that are no longer needed. */
const TOKEN_WORTH = 20

/** Returns the token of a look, or one for each career. */
export function tokensOf(name: LookName) {
  return looks
    .filter((look) => look.name === name)
    .map(({ id, career = 0 }): [token: number, count: number, career: number] => [id + TOKENS, 1, career])
}

/** All looks except pets, which have another source. Includes the starting looks, because their tokens add stars. */
export const tokensForSale = looks
  .filter(({ style }) => style !== s.style_Dog)
  .map(({ id, firstDay = 1 }) => ({ token: id + TOKENS, firstDay }))
/** Clothes, divine weapons and a flower at a special price. */
export const looksOfTheMonth = (['凌霄', '霸王', '神火飞鸦', '轩辕', '步步生莲'] as const)
  .flatMap(tokensOf)
  .map(([token]) => token)
export const lookGoods = stock(
  '商城、活动',
  looks.map(({ id, style, name, text, career = 0, days = 0 }): Good => {
    // Weapon looks are no weapons, so they have a category of their own.
    const category = style === s.style_ShenBing ? CATEGORYTYPE.SHENBING : CATEGORYTYPE.FASHION
    const pictures = { icon: iconOf({ id }), iconSheet: ICON_SHEET }
    const more = { ...pictures, category, career, canuse: true, canQuickUse: 1, smelterExp: TOKEN_WORTH }
    const note = days ? `${text}可用${days}天，升星后更久。` : text
    return {
      id: id + TOKENS,
      icon: FLYING_CLOTH,
      name: `${name}·幻化`,
      quality: 5,
      text: note,
      does: [id, id, days],
      more,
    }
  }),
)

export const fashions = rows(
  FashionTemplateInfo,
  looks.map((look) => {
    const { id, style, name, figureId, text, career = 0, kind = 0, careerLevel = 0, firstDay = 1, needs } = look
    return {
      templateId: id,
      type: style,
      s_type: kind,
      name,
      icon: `${id + TOKENS}`,
      figureId,
      careerSexType: career,
      showDay: firstDay,
      actionNeedCondition: needs ? [needs] : [],
      changeJobLv: careerLevel,
      maxLevel: topStar(style),
      desc: text,
      stars: Object.fromEntries(
        upTo(topStar(style)).map((level) => {
          const propertyValues = grown(values[style] ?? {}, level)
          const fightValue = powerOf(propertyValues)
          return [level, { fightValue, level, propertyValues, requiredItems: price(look, level - 1) }]
        }),
      ),
    }
  }),
)
export const fashionStars = rows(
  FashionUpTemplateInfo,
  looks.flatMap((look) =>
    upTo(topStar(look.style), 0).map((level) => ({
      templateId: look.id,
      level,
      upgradeItems: price(look, level),
      attr: grown(values[look.style] ?? {}, level + 1),
    })),
  ),
)

/** Attributes that a collection of clothes and of back ornaments adds. */
const closets = { [s.style_Fashion]: [101, 102, 103], [s.style_Garniture]: [113, 114, 117] }
export const closetLevels = rows(
  FashionClosetTemplateInfo,
  Object.entries(closets).flatMap(([type, attributes]) =>
    upTo(10, 0).map((level) => ({
      type: Number(type),
      level,
      exp: level * (level + 1) * 50,
      propertyList: attributes.map((id) => ({ id, value: level * 200 })),
    })),
  ),
)
