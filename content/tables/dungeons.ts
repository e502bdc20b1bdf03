import { AnswerTemplateInfo } from '../../src/data/tables/AnswerTemplateInfo'
import { ClubLevelTemplateInfo } from '../../src/data/tables/ClubLevelTemplateInfo'
import { ClubQuestionTemplateInfo } from '../../src/data/tables/ClubQuestionTemplateInfo'
import { BRAVERY, CopyMissionTemplateInfo, LEVEL, TICKET } from '../../src/data/tables/CopyMissionTemplateInfo'
import { CopyTemplateInfo } from '../../src/data/tables/CopyTemplateInfo'
import { GongfaTemplateInfo } from '../../src/data/tables/GongfaTemplateInfo'
import { MiJingTemplateInfo } from '../../src/data/tables/MiJingTemplateInfo'
import { QuestionTemplateInfo } from '../../src/data/tables/QuestionTemplateInfo'
import { COPYTYPE } from '../../src/data/types/CopyType'
import { NAMETYPE } from '../../src/data/types/NameType'
import { PANELTABTYPE } from '../../src/data/types/PanelTabType'
import { Square, TO_THE_END } from '../../src/data/welfare/boardRules'
import { quiz } from '../texts/quiz'
import { bound, chivalry, copper, experience, merit } from './currencies'
import type { Gift } from './drops'
import { effectFigures } from './figures'
import { type GoodName, item, swordBoxes } from './goods'
import { opensAt, topLevel } from './levels'
import { patternsOf } from './martial'
import type { MonsterName } from './monsters'
import { type Place, places } from './places'
import { type Row, rows, upTo } from './rows'
import { addText } from './texts'

type Mission = Row<typeof CopyMissionTemplateInfo>
interface Stage {
  name: string
  /** The level of the dungeon by default. */
  level?: number
  battlePower?: number
  ticket?: GoodName
  awards: readonly Gift[]
  /** Dragon patterns that later stages unlock, and those that this stage unlocks. */
  patterns?: [preview: readonly number[], gained: readonly number[]]
}
function mission(id: number, { name, level = 1, battlePower, ticket, awards, patterns = [[], []] }: Stage): Mission {
  const items = awards.map(([templateId, count = 1]) => ({ templateId, count }))
  const conditionLst = [[LEVEL, level]]
  if (ticket) conditionLst.push([TICKET, item(ticket)])
  if (battlePower) conditionLst.push([BRAVERY, battlePower])
  const [special0 = '', special1 = ''] = patterns.map((ids) => ids.join('|'))
  return { id, name, conditionLst, awards: { rewardItems: items, passItems: items, special0, special1 } }
}

// The tower, where each chapter tells a story

// biome-ignore format: a table
const chapters: [title: string, opening: string, stages: string[]][] = [
  ['潜龙在渊', '深潭之下，有龙长眠。', ['寒潭初探', '石壁残纹', '水府守卒', '暗流漩涡', '沉船疑云', '夜半钟声', '锁龙铁链', '潭底龙影']],
  ['见龙在田', '龙纹现世，群雄并起。', ['荒田异光', '夜盗龙碑', '林中截杀', '古庙对峙', '碑文初解', '悬赏千金', '四方来客', '田间龙吟']],
  ['飞龙在天', '云开千丈，剑指苍穹。', ['云梯千级', '风口浪尖', '鹰愁绝壁', '雷池半步', '天门守将', '云海迷途', '剑指苍穹', '九霄龙战']],
  ['亢龙有悔', '盛极而衰，方知进退。', ['盛宴惊变', '故人反目', '血染残阳', '孤城困守', '雪夜归途', '断剑重铸', '一念之间', '龙归沧海']],
]
const tower = chapters.flatMap(([title, opening, stages], i) => {
  const chapter = i + 1
  addText(`longwenBig${chapter}`, `${title}|${opening}`)
  return stages.map((name, k): Stage => {
    const step = k + 1
    const half = stages.length / 2
    const patterns = step > half ? patternsOf(chapter).slice(2) : patternsOf(chapter).slice(0, 2)
    const stage = i * stages.length + step
    addText(`longwenSmall${chapter}${step}`, name)
    return {
      name,
      level: opensAt(PANELTABTYPE.copyLongWen) + (stage - 1) * 2,
      battlePower: 500 * stage ** 2,
      awards: [
        [item('龙纹精华'), 5 * stage],
        [item('龙纹魔晶'), 2 * stage],
        [copper, 2000 * stage],
      ],
      patterns: [patterns, step % half ? [] : patterns],
    }
  })
})

// Dungeons and battles

interface Dungeon {
  id: number
  name: string
  place: Place
  /** The tab of the window that leads there. 0 if only a task does. */
  tab: number
  /** Set if the level does not follow from the tab. */
  level?: number
  text: string
  awards?: Gift[]
  stages?: Stage[]
  /** Entries per day. */
  entries?: number
  /** Seconds between two entries, and the price in ingots to skip them. */
  wait?: [seconds: number, price: number]
  /** If true, players enter as a team. Those who only help get the points. */
  isTeamCopy?: boolean
  helpFightScore?: number
}
const tabs = PANELTABTYPE
/** Points for each run, also for players who only help. */
const CHIVALRY = 10
const forTeams = { isTeamCopy: true, helpFightScore: CHIVALRY }
const once = (floor: number): Gift[] => (floor === 1 ? [[chivalry, CHIVALRY]] : [])

const villains: MonsterName[] = ['竹林老熊', '断桥刀客', '铁面余党', '寒潭水鬼', '剑冢守灵', '雪山双煞']
const trials = villains.map((name, i): Stage => {
  // Enough to notice that a lost star makes them fewer
  const awards: Gift[] = [
    [item('晋升令牌'), 5 + i],
    [item('锻造精铁'), 10 + 2 * i],
    [chivalry, CHIVALRY],
  ]
  return { name, level: opensAt(tabs.copyShiLian) + i * 20, ticket: '试炼门票', awards }
})
// Teams see the name of a stage as their target, which is the whole dungeon.
// biome-ignore format: a list
const floors = upTo(10).map((floor): Stage => ({ name: '遗武密室', awards: [[item('绝学残页'), floor], ...once(floor)] }))
/** The bravery that the entrance and each of the five floors need before the next one opens. */
const bravery = [100, 250, 450, 700, 1000, 1_000_000]
const storeys = swordBoxes.map((box, storey): Stage => {
  const name = storey ? `第${NAMETYPE.toChineseNumber(storey)}层` : '剑阁大门'
  return { name, battlePower: bravery[storey], awards: [[item(box)], [copper, 5000 * (storey + 1)]] }
})

export const dungeons: Dungeon[] = [
  {
    id: COPYTYPE.COPY_LONG_WEN,
    name: '万象塔',
    place: 'tower',
    tab: tabs.copyLongWen,
    text: '塔有三十二层，层层有龙纹。登得越高，风越大。',
    stages: tower,
  },
  {
    id: COPYTYPE.COMMON_START,
    name: '塔底酒窖',
    place: 'tower',
    tab: 0,
    level: 20,
    text: '酒香不怕巷子深，就怕半夜有人敲坛子。',
    stages: [{ name: '赶走酒鬼', awards: [[copper, 10_000], [item('女儿红')]] }],
  },
  {
    id: COPYTYPE.COPY_EXP,
    name: '狼嚎谷',
    place: 'trial',
    tab: tabs.copyExp,
    entries: 2,
    wait: [300, 10],
    text: '月圆之夜，群狼下山。站得住的，一夜抵十日苦功。',
    stages: [
      {
        name: '狼嚎谷',
        ticket: '试炼门票',
        awards: [[experience, 100_000], [item('两倍经验药水')], [item('洗炼石'), 5]],
      },
    ],
  },
  {
    id: COPYTYPE.COPY_BAPT,
    name: '试剑谷',
    place: 'trial',
    tab: tabs.copyExp,
    text: '谷中石头都有剑痕，添一道也无妨。',
    awards: [
      [copper, 20_000],
      [item('洗炼石'), 5],
    ],
  },
  {
    id: COPYTYPE.COPY_HORSE,
    name: '野马坡',
    place: 'horseSlope',
    tab: tabs.copyHorse,
    level: opensAt(tabs.horse_advanced),
    entries: 2,
    text: '坡上的草料，野马爱吃，盗贼也惦记。守住了，驯兽草管够。',
    awards: [
      [item('驯兽草'), 20],
      [item('赤血丹'), 2],
      [item('踏雪丹'), 2],
    ],
  },
  {
    id: COPYTYPE.COPY_XWJD,
    name: '试剑隐地',
    place: 'voidRealm',
    tab: tabs.bossXWJD,
    entries: 5,
    text: '无天无地，只有首领。进去要票，出来靠命。',
  },
  {
    id: COPYTYPE.COPY_WYMS,
    name: '遗武密室',
    place: 'tower',
    tab: tabs.copyJueXue,
    entries: 2,
    ...forTeams,
    text: '石壁上刻满招式，一层比一层难懂。最好带上朋友。',
    stages: floors,
  },
  {
    id: COPYTYPE.COPY_CLUBQUESTION,
    name: '帮派书院',
    place: 'academy',
    tab: tabs.clubActivity,
    text: '先生出题，全帮抢答。答错不打手心。',
    awards: [
      [merit, 100],
      [experience, 20_000],
    ],
  },
  {
    id: COPYTYPE.COPY_SHILIAN,
    name: '试炼之地',
    place: 'trial',
    tab: tabs.copyShiLian,
    entries: 2,
    ...forTeams,
    text: '六位凶名在外的人物，一个人打不过，三个人刚好。',
    stages: trials,
  },
  {
    id: COPYTYPE.WARJIANGE_ID,
    name: '藏剑阁',
    place: 'pavilion',
    tab: tabs.warJianGe,
    text: '五层高阁，层层藏剑。先登顶者，先挑。',
    stages: storeys,
  },
  {
    id: COPYTYPE.CLUB_ZHENGBA,
    name: '帮派争霸',
    place: 'contestField',
    tab: tabs.clubActivity,
    text: '两面大旗，一块地盘。喊得响不算，站到最后才算。',
    awards: [[merit, 500], [bound, 100], [item('侠客石')]],
  },
  {
    id: COPYTYPE.WARSPORTS_ID,
    name: '武林争锋',
    place: 'sportsField',
    tab: tabs.warSportsPlace,
    text: '台上不问出身，只问输赢。',
    awards: [
      [chivalry, 50],
      [bound, 50],
    ],
  },
  {
    id: COPYTYPE.WAR2v2_ID,
    name: '双雄会',
    place: 'duel',
    tab: tabs.war2v2,
    text: '一个人是胆，两个人是义。',
    awards: [
      [chivalry, 100],
      [copper, 50_000],
    ],
  },
  {
    id: COPYTYPE.WAR_CLUB_LEAGUR,
    name: '帮派联赛',
    place: 'leagueField',
    tab: tabs.clubActivity,
    text: '旗在人在，旗倒回家。',
    awards: [
      [merit, 200],
      [bound, 50],
    ],
  },
  {
    id: COPYTYPE.MAN_ARENA,
    name: '比武擂台',
    place: 'duel',
    tab: tabs.manArean,
    entries: 10,
    text: '一对一，拳脚说话。',
    awards: [
      [chivalry, 20],
      [copper, 10_000],
    ],
  },
]
/** Entries per day where there is no limit. */
export const NO_LIMIT = 999
export const copies = rows(
  CopyTemplateInfo,
  dungeons.map(({ id, name, place, text, awards = [], stages = [{ name, awards }], entries, ...more }) => {
    const { tab, level = opensAt(tab), wait: [cdTotalTime, cdRestMoney] = [0, 0], ...teamRules } = more
    return {
      id,
      name,
      freeCount: entries ?? NO_LIMIT,
      descriptionKey: addText(`copy${id}`, text),
      buyCountNeedYB: 20,
      cdRestMoney,
      cdTotalTime,
      mapId: places[place],
      minLevel: level,
      maxLevel: topLevel,
      missions: rows(
        CopyMissionTemplateInfo,
        stages.map((stage, i) => mission(id + i, { level, ...stage })),
      ),
      ...teamRules,
    }
  }),
)

// The board of the secret realm, square by square

const { items: ITEM, scrolls: SCROLL, onward: ONWARD } = Square
export const SCROLLS = item('秘境残卷')
const scroll = [SCROLL, SCROLLS, 1, effectFigures.boardScroll ?? 0]
const onward = (squares: number, isDown = false) => [
  ONWARD,
  effectFigures[isDown ? 'boardDown' : 'boardUp'] ?? 0,
  squares,
  0,
]
const toTheEnd = [ONWARD, effectFigures.boardCloud ?? 0, TO_THE_END, 0]
const gain = (name: GoodName, count: number) => [ITEM, item(name), count]
// biome-ignore format: a board
const board: number[][] = [
  gain('铜币', 5000), gain('洗炼石', 2), scroll, gain('小还丹', 5), onward(2), gain('熔炼丹', 3), gain('绑定元宝', 10),
  scroll, gain('驯兽草', 5), onward(1), gain('1级红宝石', 1), gain('铜币', 10_000), scroll, gain('1级绿宝石', 1), onward(3, true),
  gain('流霞线', 3), gain('紫檀木', 3), scroll, toTheEnd, gain('绑定元宝', 20), gain('锻造精铁', 2), onward(2, true), scroll,
  gain('2级红宝石', 1), gain('晋升令牌', 1), gain('侠客石', 2),
]
export const squares = rows(
  MiJingTemplateInfo,
  board.map(([type, ...values], i) => ({ id: i + 1, type, values: [values] })),
)

// The quiz. In the guild's quiz, players type the answers

export const questions = rows(
  QuestionTemplateInfo,
  quiz.map(({ id, text, options }) => ({ id, content: text, answer: options.map((option) => option.text) })),
)
export const answers = rows(
  AnswerTemplateInfo,
  quiz.map(({ id, options }) => ({ questionId: id, answerIdArr: options.map((option) => `${option.id}`) })),
)
export const guildQuestions = rows(
  ClubQuestionTemplateInfo,
  quiz.map(({ text, options }, i) => ({ id: i + 1, answer: options[0]?.text ?? '', question: text })),
)

// Guilds

export const guildLevels = rows(
  ClubLevelTemplateInfo,
  upTo(10).map((level) => ({ level, needWealth: 10_000 * (level - 1) ** 2, maxMember: 25 + level * 5 })),
)
/** Attributes per level of a guild's skill. */
const skillGains: Record<number, number> = { 1: 100, 2: 5, 3: 8, 4: 4, 5: 4, 6: 4, 11: 5, 12: 5 }
export const guildSkills = rows(
  GongfaTemplateInfo,
  upTo(100).map((level) => ({
    level,
    cost: 20 * level,
    propList: Object.fromEntries(Object.entries(skillGains).map(([id, value]) => [id, value * level])),
  })),
)
