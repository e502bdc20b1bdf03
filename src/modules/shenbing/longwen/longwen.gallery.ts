import { gameData } from '../../../core/app'
import { LONGWENTYPE } from '../../../data/forge/LongWenItemInfo'
import { MODULETYPE } from '../../../data/types/ModuleType'
import { PANELTABTYPE } from '../../../data/types/PanelTabType'
import { becomePlayer } from '../../../gallery/becomePlayer'
import { specimen } from '../../../gallery/gallery'
import { openPage } from '../../../gallery/openPage'
import { LoneWenInsertView } from './LoneWenInsertView'
import { LongWenExchangeView } from './LongWenExchangeView'
import { LongWenResloveView } from './LongWenResloveView'

const { shenBingLongWen, longwenTab0, longwenTab1, longwenTab2 } = PANELTABTYPE
const HIGHEST_LEVEL = 30
/** The item category of essence. */
const ESSENCE = 1351

interface Wealth {
  career?: number
  /** The number of open holes, and the level of the patterns in them. */
  open?: number
  filled?: number
  level?: number
  /** The quality of the best pattern in the bag, or 0 for an empty bag. */
  best?: number
  money?: number
}
function become({ career = 1, open = 9, filled = 5, level = 3, best = 6, money = 15_000 }: Wealth) {
  becomePlayer({ level: 200, career })
  const { furnaceInfo, templates } = gameData
  const kinds = [...templates.itemTemplateList.records.values()]
  const patterns = kinds.filter(({ category }) => templates.longWenAttrTemplateList.getAttrInfo(1, category))
  // Kinds with two attributes first.
  const categories = [...new Set(patterns.map(({ category }) => category))].reverse()
  furnaceInfo.updateLongWen(
    Array.from({ length: open }, (_, i) => {
      const kind = patterns.find(({ category, quality }) => category === categories[i] && quality === 3 + (i % 4))
      return { index: i + 1, templateId: i < filled ? (kind?.templateId ?? 0) : 0, level: i < filled ? level : 0 }
    }),
  )
  if (best) {
    const owned = patterns.filter(({ quality }) => quality <= best)
    const items = owned.map(({ templateId }, i) => ({ templateId, level: 1 + (i % HIGHEST_LEVEL), count: 1 }))
    furnaceInfo.longWenBagAdd({ type: LONGWENTYPE.pattern, items })
    const essence = kinds.filter(({ category, smelterExp }) => category === ESSENCE && smelterExp)
    const stacks = essence.map(({ templateId }) => ({ templateId, level: 1, count: 99 }))
    furnaceInfo.longWenBagAdd({ type: LONGWENTYPE.essence, items: stacks })
  }
  furnaceInfo.longWenJingHuaUpdate({ longWenJingHua: money, longWenChip: money, longWenMJ: money, longWenTime: 0 })
}

const insert = (name: string, wealth: Wealth, show = (_page: LoneWenInsertView) => {}) =>
  specimen('LoneWenInsertView', name, () => {
    become(wealth)
    show(openPage(LoneWenInsertView, MODULETYPE.shenBing, longwenTab0, shenBingLongWen))
  })
insert('filled', {})
insert('highest level', { career: 2, level: HIGHEST_LEVEL, filled: 9 })
insert('too little, some locked', { career: 3, open: 5, money: 10 })
insert('for an empty hole', { filled: 0 })
insert('in place of another', {}, (page) => {
  const hole = gameData.furnaceInfo.longWenLst.get(1)
  if (hole) page.showBagLst(hole)
})
insert('empty bag', { open: 1, filled: 0, best: 0 })

const exchange = (name: string, money: number) =>
  specimen('LongWenExchangeView', name, () => {
    become({ money })
    openPage(LongWenExchangeView, MODULETYPE.shenBing, longwenTab1, shenBingLongWen)
  })
exchange('some', 500)
exchange('large numbers', 99_999_999)

const resolve = (name: string, wealth: Wealth) =>
  specimen('LongWenResloveView', name, () => {
    become(wealth)
    openPage(LongWenResloveView, MODULETYPE.shenBing, longwenTab2, shenBingLongWen)
  })
resolve('some', { best: 4 })
resolve('everything, large numbers', { money: 99_999_999 })
resolve('empty', { best: 0, money: 0 })
