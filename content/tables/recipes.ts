import { ComposeTemplateInfo } from '../../src/data/tables/ComposeTemplateInfo'
import { ComposeTemplateList } from '../../src/data/tables/ComposeTemplateList'
import { CATEGORYTYPE } from '../../src/data/types/CategoryType'
import { careers, equipId, FIRST_FINE_STAGE, stages } from './equipment'
import { gemKinds, item } from './goods'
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

/** Recipes that always succeed. */
const simple: [type: number, name: string, result: number, needs: number[][], copper?: number][] = [
  [copyTicket, '试炼门票', 240_202, [[item('试炼残票'), 2]]],
  [jinJieLingPai, '高阶令牌', 240_102, [[item('晋升令牌'), 5]], 5000],
  [xianHua, '九朵鲜花', 250_102, [[item('一朵鲜花'), 9]]],
  [xianHua, '九十九朵鲜花', 250_103, [[item('九朵鲜花'), 11]]],
  ...[changQiangSuitStone, gongShouSuitStone, zhongPaoSuitStone].map((type): (typeof simple)[number] => [
    type,
    '宗师石',
    240_002,
    [[item('侠客石'), 5]],
    10_000,
  ]),
]

const [JIANG, HU, YOU, NI] = [item('“江”字帖'), 260_002, 260_003, 260_004]
/** The client knows these recipes by their ids, and treats the last one as limited. */
const WORDS = 765
const ofWords: [name: string, result: number, words: number[]][] = [
  ['江湖', 270_003, [JIANG, HU]],
  ['有你', 186_003, [YOU, NI]],
  ['江湖有', 250_003, [JIANG, HU, YOU]],
  ['江湖有你', 270_002, [JIANG, HU, YOU, NI]],
]

/** Three gems of a level make one of the next. */
const gems = gemKinds.flatMap(({ category, first, name }) =>
  upTo(10, 2).map((level): (typeof simple)[number] => [
    category === CATEGORYTYPE.STONEATTACK ? redStone : blueStone,
    `${level}级${name}`,
    first + level,
    [[first + level - 1, 3]],
    level * 1000,
  ]),
)

// Equipment. The more pieces go in, the better the chance

const { WUQI, ANQI, TOUKUI, HUJIAN, YIFU, KUZI, XIEZI } = CATEGORYTYPE
/** In the order of the window. */
const parts = [WUQI, ANQI, TOUKUI, HUJIAN, YIFU, KUZI, XIEZI]
const IRON = 240_401
const HEART = 240_402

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

const certain = ([type, name, templateId, needItems, copperCost = 0]: (typeof simple)[number]): Recipe => ({
  type,
  name,
  results: [{ templateId, count: 1 }],
  needItems,
  rate: 100,
  maxRate: 100,
  showLevel: 1,
  copperCost,
})
export const recipes = rows(
  ComposeTemplateInfo,
  [
    ...[...simple, ...gems].map(certain),
    ...ofWords.map(([name, result, words], i) => ({
      ...certain([collectWordType, name, result, words.map((word) => [word, 1])]),
      id: WORDS + i,
    })),
    ...equipment,
  ].map((recipe, i) => ({ id: i + 1, ...recipe })),
)
