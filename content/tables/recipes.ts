import { ComposeTemplateInfo } from '../../src/data/tables/ComposeTemplateInfo'
import { ComposeTemplateList } from '../../src/data/tables/ComposeTemplateList'
import { CATEGORYTYPE } from '../../src/data/types/CategoryType'
import { careers, equipId, FIRST_FINE_STAGE, stages } from './equipment'
import { type ByGood, type GoodName, gemKinds, item, perGood } from './goods'
import { type Row, rows, upTo } from './rows'

type Recipe = Omit<Row<typeof ComposeTemplateInfo>, 'id'> & { id?: number }

const {
  copyTicket,
  jinJieLingPai,
  xianHua,
  redStone,
  blueStone,
  changQiangSuitStone,
  gongShouSuitStone,
  zhongPaoSuitStone,
  collectWordType,
} = new ComposeTemplateList()

/** A recipe that always succeeds. */
interface Simple {
  type: number
  makes: GoodName
  needs: ByGood<number>
  copper?: number
}
const simple: Simple[] = [
  { type: copyTicket, makes: '试炼门票', needs: { 试炼残票: 2 } },
  { type: jinJieLingPai, makes: '高阶令牌', needs: { 晋升令牌: 5 }, copper: 5000 },
  { type: xianHua, makes: '九朵鲜花', needs: { 一朵鲜花: 9 } },
  { type: xianHua, makes: '九十九朵鲜花', needs: { 九朵鲜花: 11 } },
  ...[changQiangSuitStone, gongShouSuitStone, zhongPaoSuitStone].map(
    (type): Simple => ({ type, makes: '宗师石', needs: { 侠客石: 5 }, copper: 10_000 }),
  ),
]

/** The client knows these recipes by their ids, and treats the last one as limited. */
const WORDS = 765
const ofWords: { words: string; makes: GoodName }[] = [
  { words: '江湖', makes: '物资木箱' },
  { words: '有你', makes: '小飞鞋' },
  { words: '江湖有', makes: '3级红宝石' },
  { words: '江湖有你', makes: '七日宝箱' },
]

/** Three gems of a level make one of the next. */
const gems = gemKinds.flatMap(({ category, name }) =>
  upTo(10, 2).map(
    (level): Simple => ({
      type: category === CATEGORYTYPE.STONEATTACK ? redStone : blueStone,
      makes: `${level}级${name}`,
      needs: { [`${level - 1}级${name}`]: 3 },
      copper: level * 1000,
    }),
  ),
)

// Equipment. The more pieces go in, the better the chance

const { WUQI, ANQI, TOUKUI, HUJIAN, YIFU, KUZI, XIEZI } = CATEGORYTYPE
/** In the order of the window. */
const parts = [WUQI, ANQI, TOUKUI, HUJIAN, YIFU, KUZI, XIEZI]
const IRON = item('锻造精铁')
const HEART = item('永恒之心')

interface Forged {
  career: number
  category: number
  type: number
  stage: number
  quality: number
  /** The stars that the used pieces need. Their quality is one lower. */
  stars: number
  material: number
}
function forged({ career, category, type, stage, quality, stars, material }: Forged): Recipe {
  const piece = { career, category, stage }
  const templateId = equipId({ ...piece, quality })
  return {
    type,
    name: `${stages[stage - 1]?.matter}`,
    results: [{ templateId, count: 1, starCount: stars }],
    needItems: [[material, stage]],
    equipRates: [
      [3, 5000],
      [4, 8000],
      [5, 10_000],
    ],
    needEquips: upTo(3, stars - 1).map((star) => [equipId({ ...piece, quality: quality - 1 }), star]),
    showLevel: stages[stage - 1]?.level ?? 0,
  }
}
/** A recipe's id is the number of its grade plus its stage. */
const grades = [
  { grade: 120_030, quality: 6, stars: 2 },
  { grade: 130_030, quality: 6, stars: 3 },
  { grade: 130_040, quality: 7, stars: 3 },
]
/** Grades with two stars, with three stars, and handed down. */
const eternal = [220_030, 230_030, 230_040]
const equipment = careers.flatMap((career) => [
  ...grades.flatMap(({ grade, quality, stars }) =>
    upTo(stages.length, FIRST_FINE_STAGE).flatMap((stage) =>
      parts.map((category, i) => {
        const type = career * 1_000_000 + grade + stage * 100 + i + 1
        return forged({ career, category, type, stage, quality, stars, material: IRON })
      }),
    ),
  ),
  ...eternal.flatMap((grade, step) =>
    [WUQI, ANQI].map((category, i) => {
      const type = career * 1_000_000 + grade + i + 1
      return forged({ career, category, type, stage: 6 + step, quality: 7, stars: 3, material: HEART })
    }),
  ),
])

const certain = ({ type, makes, needs, copper = 0 }: Simple): Recipe => ({
  type,
  name: makes,
  results: [{ templateId: item(makes), count: 1 }],
  needItems: perGood(needs).map((need) => [...need]),
  rate: 100,
  maxRate: 100,
  showLevel: 1,
  copperCost: copper,
})
export const recipes = rows(
  ComposeTemplateInfo,
  [
    ...[...simple, ...gems].map(certain),
    ...ofWords.map(({ words, makes }, i) => ({
      ...certain({
        type: collectWordType,
        makes,
        needs: Object.fromEntries([...words].map((word) => [`“${word}”字帖`, 1])),
      }),
      name: words,
      id: WORDS + i,
    })),
    ...equipment,
  ].map((recipe, i) => ({ id: i + 1, ...recipe })),
)
