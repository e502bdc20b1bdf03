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
import { attack, critical, defence, dodge, hit, life, tough } from './properties'
import { grown, rows, upTo, type Values } from './rows'

const s = COMMONSTATICTYPE
/** The id of a look plus this is the id of its token, the item that brings it. */
const TOKENS = 200_000

interface Fashion {
  id: number
  style: number
  name: string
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
  /** A look that the player must own first. */
  needs?: number
}

/** Returns a version for each career. */
const forCareers = (draw: (career: CareerNumber) => Fashion) => ([1, 2, 3] as const).map(draw)

const clothes = [
  ['江湖布衣', '走南闯北，全靠这一身。'],
  ['听雨', '蓑衣斗笠，雨打一路，心里是干的。'],
  ['踏雪', '雪地里走过，不留一个脚印。'],
  ['破阵', '甲片作响，千军先退三步。'],
  ['惊鸿', '羽衣一展，看的人忘了眨眼。'],
  ['凌霄', '金线绣的云龙，远看像在飞。'],
].flatMap(([name = '', text = ''], i) =>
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

const divineWeapons = [
  ['白蜡枪', '虎蹲炮', '柘木弓'],
  ['沥泉', '震天雷', '落月'],
  ['龙胆', '红夷', '追日'],
  ['霸王', '神火飞鸦', '轩辕'],
].flatMap((names, i) =>
  forCareers((career) => ({
    id: i ? 161_100 + i * 10 + career : 161_000 + career,
    style: s.style_ShenBing,
    name: names[career - 1] ?? '',
    figureId: 100_001 + career * 10_000 + i,
    drawing: { layer: 'weapon', look: { ...dressed(career), weapon: armoury[career][i] } },
    text: '神兵择主，出鞘必有回响。',
    career,
  })),
)

const cloaks = ['青云', '流霞', '惊鸿', '踏浪'].flatMap((name, i) =>
  forCareers((career) => ({
    id: i ? 162_100 + i * 10 + career : 162_000 + career,
    style: s.style_Cloak,
    name: `${name}披风`,
    figureId: 50_001 + (career - 1) * 100 + i,
    drawing: { layer: 'cloak', look: { ...dressed(career), ...drapery[i] } },
    text: '风起时，人未动，披风先走了。',
    career,
    careerLevel: i,
  })),
)

const sheaths = ['竹节', '乌木', '鎏金', '九剑'].flatMap((name, i) =>
  forCareers((career) => ({
    id: 170_001 + (career - 1) * 10 + i,
    style: s.style_Sword,
    name: `${name}剑匣`,
    figureId: 40_001 + (career - 1) * 100 + i,
    drawing: { layer: 'back', look: { ...dressed(career), ...scabbards[i] } },
    text: '剑不出匣，已觉寒意。',
    career,
    kind: i < 2 ? 0 : 1,
  })),
)

/** Lanterns appear on the third day. */
const LANTERNS = { name: '灯笼', firstDay: 3 }
const ornaments = ['护心镜', '纸鸢', '琉璃翼', '画卷', '灯笼', '折扇'].flatMap((name, i, { length }) =>
  forCareers((career) => ({
    id: 180_001 + (career - 1) * 10 + i,
    style: s.style_Garniture,
    name,
    figureId: 41_001 + (career - 1) * 100 + i,
    drawing: { layer: 'back', look: { ...dressed(career), ...packs[i] } },
    text: '背在身后，看的是别人，美的是自己。',
    career,
    kind: i < length - 1 ? 2 : 1,
    ...(name === LANTERNS.name ? LANTERNS : {}),
  })),
)

/** Mounts: first those that come with a training stage, then those that come with an item. */
const BY_STAGE = 3
const mounts = (
  [
    [164_001, '枣红马', 'horse', BY_STAGE, '老镖局退下来的马，认路。'],
    [164_002, '九色鹿', 'deer', BY_STAGE, '林间偶遇，愿意驮你一程。'],
    [164_003, '斑斓虎', 'tiger', BY_STAGE, '喂饱了，它便是猫。'],
    [164_004, '云中鹤', 'crane', BY_STAGE, '日行千里，不沾尘土。'],
    [164_101, '踏焰驹', 'emberHorse', 0, '四蹄生火，过处草焦。'],
    [164_102, '白额虎', 'whiteTiger', 0, '山君下山，百兽让路。'],
    [164_103, '灰驴', 'donkey', 0, '它不走，谁劝都没用；它要走，谁也拦不住。'],
    [164_104, '青牛', 'buffalo', 0, '骑牛出关的人，从不赶时间。'],
    [164_105, '雪狼', 'snowWolf', 0, '雪原上独来独往，只为你低过头。'],
    [164_106, '竹熊', 'panda', 0, '走三步，吃一口，江湖不远。'],
    [164_107, '酒葫芦', 'gourd', 0, '腾云靠它，解愁也靠它。'],
    [164_108, '麒麟', 'qilin', 0, '瑞兽踏火而来，不伤一草一木。'],
    [164_109, '云狮', 'cloudLion', 0, '一身云气，一声吼散半天霞。'],
    [164_110, '纸龙', 'paperDragon', 0, '元宵夜里扎的龙，谁给点了睛？'],
  ] as const
).map(
  ([id, name, mount, kind, text], i): Fashion => ({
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

const URCHIN = 163_102
const partners = (
  [
    [163_001, '灵童', 'spiritBoy', 0, '葫芦里蹦出来的娃娃，力气不小。'],
    [163_002, '玉女', 'spiritGirl', 0, '踏云而来，爱听曲子。'],
    [163_003, '醉僧', 'tippler', 0, '念经时最安静，打架时最凶，喝酒时两样都占。'],
    [163_101, '雪刃', 'snowBlade', 1, '只在落雪的夜里露过面。'],
    [163_102, '小乞儿', 'urchin', 1, '碗是空的，消息是满的。'],
    [163_103, '猎女', 'huntress', 1, '三里外的兔子，听见她的名字就跑。'],
    [163_104, '药婆', 'granny', 1, '篓里的草，一半救人，一半救急。'],
    [163_105, '墨客', 'calligrapher', 1, '一笔下去，纸背透风。小乞儿引见的人，他才肯见。'],
    [163_106, '铁汉', 'smithGiant', 1, '打铁打惯了，见什么都想来一锤。'],
    [163_107, '灯娘', 'lampMaiden', 1, '她走在前头，夜路就短了。'],
  ] as const
).map(
  ([id, name, creature, kind, text], i): Fashion => ({
    id,
    style: s.style_Partner,
    name,
    figureId: 31_001 + i,
    drawing: { creature },
    text,
    kind,
    ...(creature === 'calligrapher' ? { needs: URCHIN } : {}),
  }),
)

const pets = (
  [
    [165_001, '小黄', 'hound', '见谁都摇尾巴，见坏人才咬。'],
    [165_002, '赤狐', 'fox', '偷鸡摸狗是它，捡钱也是它。'],
    [165_003, '玉兔', 'rabbit', '耳朵比谁都灵。'],
    [165_004, '滚滚', 'panda', '打架靠滚，吃饭靠抢。'],
  ] as const
).map(
  ([id, name, creature, text], i): Fashion => ({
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
    ['步步生莲', 'lotusStep', '走过的地方，莲花替你记着。'],
    ['踏火', 'emberStep', '脚下生烟，不是走得急，是心里热。'],
    ['点墨', 'inkStep', '一步一点，走完便是一幅画。'],
  ] as const
).map(
  ([name, effect, text], i): Fashion => ({
    id: 166_001 + i,
    style: s.style_Footprint,
    name,
    figureId: 33_001 + i,
    drawing: { effect },
    text,
  }),
)

export const looks: Fashion[] = [
  ...[clothes, divineWeapons, cloaks, sheaths, ornaments].flat(),
  ...[mounts, partners, pets, footprints].flat(),
]
export const looksOf = (style: number) => looks.filter((look) => look.style === style)
export const mountsByStage = mounts.filter(({ kind }) => kind === BY_STAGE)
const sizes: Record<number, Parameters<typeof ownFigure>[3]> = {
  [s.style_Horse]: { bodyWidth: 110, bodyHeight: 170 },
  [s.style_Dog]: { bodyHeight: 70 },
}
/** Corrects the position and size of the widest mounts in windows. */
const places: Record<number, Parameters<typeof ownFigure>[4]> = {
  164002: { panelOffsetX: -20 },
  164003: { panelOffsetX: 6, panelScale: 0.8 },
  164004: { panelOffsetX: 4, panelScale: 0.8 },
}
/** Partners who glide on an effect instead of walking. */
const glides: Record<number, string> = { 163002: 'speed' }
for (const { id, figureId, style, drawing } of looks) {
  if ('effect' in drawing) {
    effect(figureId, drawing.effect)
    continue
  }
  const _adtFigureId = effectFigures[glides[id] ?? ''] ?? 0
  ownFigure(figureId, `figure${figureId}`, drawing, { ...sizes[style], _adtFigureId }, places[id])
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

/** All looks except pets, which have another source. Includes the starting looks, because their tokens add stars. */
export const tokensForSale = looks
  .filter(({ style }) => style !== s.style_Dog)
  .map(({ id, firstDay = 1 }) => ({ token: id + TOKENS, firstDay }))
/** Clothes, divine weapons and a flower at a special price. */
export const looksOfTheMonth = [160_151, 160_152, 160_153, 161_131, 161_132, 161_133, 166_001].map((id) => id + TOKENS)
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
          return [level, { fightValue: level * 1000, level, propertyValues, requiredItems: price(look, level - 1) }]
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
