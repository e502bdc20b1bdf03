import { app, gameData } from '../../core/app'
import { BAGTYPE } from '../../data/bag/BagType'
import { LongWenInfo } from '../../data/forge/LongWenInfo'
import { ItemInfo } from '../../data/items/ItemInfo'
import { CATEGORYTYPE } from '../../data/types/CategoryType'
import { becomePlayer } from '../../gallery/becomePlayer'
import { specimen } from '../../gallery/gallery'
import { NxNode } from '../display/NxNode'
import { CellCompareView } from './CellCompareView'
import { CellList } from './CellList'
import { CellListII } from './CellListII'
import { EquipGrid } from './EquipGrid'
import type { ItemGrid } from './ItemGrid'
import { LoneWenIcon } from './LoneWenIcon'
import { RageGauge } from './RageGauge'
import { SkillGrid } from './SkillGrid'

const WINE = 200201
const HORN = 186002
const PILL = 140147
const COPPER = 100003
/** Template ids, which consist of career, stage, quality and slot. */
const SPEAR = 1040510
const BEST_SPEAR = 1080710
const SHIELD = 1040409
const BOW = 3040510

const item = (templateId: number, count = 1, values: Partial<ItemInfo> = {}) =>
  ItemInfo.of(templateId, { count, ...values })

const MARGIN = 20
/** Puts nodes side by side on a board. */
function row(nodes: readonly NxNode[], step = 110, height = 86) {
  const all = new NxNode()
  all.setContentSize(nodes.length * step + MARGIN, height + 2 * MARGIN)
  const board = app.uiFactory.newBoard('boardNew/ui_board10.png', all.width, all.height)
  board.setAnchorPoint(0, 0)
  all.addChild(board)
  nodes.forEach((node, i) => {
    node.setPosition(MARGIN + i * step + node.x, MARGIN + node.y)
    all.addChild(node)
  })
  return all
}
const cells = (...fills: ((grid: ItemGrid) => void)[]) =>
  row(
    fills.map((fill) => {
      const grid = app.uiFactory.newItemGrid()
      fill(grid)
      return grid
    }),
  )

specimen('ItemGrid', 'goods', () =>
  cells(
    (grid) => grid.setInfo(undefined),
    (grid) => grid.setInfo(item(WINE)),
    (grid) => grid.setInfo(item(HORN, 99, { isBound: true })),
    (grid) => grid.setInfo(item(COPPER, 99_999_999)),
    (grid) => {
      grid.setTempInfoId(PILL)
      grid.setHaveNeedCount(2, 5)
    },
    (grid) => {
      grid.setTempInfoId(PILL)
      grid.setHaveNeedCount(99_999_999, 99_990_000)
    },
    (grid) => {
      grid.setTempInfoId(WINE)
      grid.setCountLabelStr('限购3次')
    },
  ),
)

specimen('ItemGrid', 'equipment', () => {
  becomePlayer()
  const worn = item(SPEAR, 1, { id: 7, starCount: 3, bagType: BAGTYPE.worn, isBound: true })
  gameData.bagInfo.bagLists[BAGTYPE.worn].push(worn)
  const compared = (equip: ItemInfo) => (grid: ItemGrid) => {
    grid.setNeedCheckDuiBi(true)
    grid.setIsShowEquipFlag(true)
    grid.setInfo(equip)
  }
  return cells(
    compared(worn),
    compared(item(SHIELD)),
    compared(item(BEST_SPEAR, 1, { starCount: 3, isBound: true })),
    compared(item(BOW, 1, { isBound: true })),
    (grid) => {
      grid.setInfo(worn)
      grid.setSelect(true)
    },
    (grid) => {
      grid.setInfo(item(SHIELD))
      grid.setGray(true)
      grid.setLocked(true)
    },
    (grid) => grid.setShowBigLock(true),
  )
})

specimen('CellList', 'with blanks', () => {
  const list = new CellList(5)
  list.setData([item(WINE, 3), item(HORN), item(SPEAR)])
  return list
})
specimen('CellList', 'small', () => {
  const list = new CellList(8, { scale: 0.7, needBlank: false })
  list.setData([WINE, HORN, PILL, COPPER, SPEAR, SHIELD].map((id) => item(id, 12)))
  return list
})
specimen('CellListII', 'block', () => {
  const list = new CellListII()
  list.setData([WINE, HORN, PILL, COPPER, SPEAR, SHIELD].map((id, i) => item(id, i + 1)))
  return list
})
specimen('CellCompareView', 'material', () => {
  const cell = new CellCompareView()
  cell.setInfo(WINE, 3)
  cell.setContentSize(86, 86)
  return cell
})

specimen('EquipGrid', 'compared', () => {
  gameData.bagInfo.bagLists[BAGTYPE.worn].push(item(SPEAR, 1, { id: 7 }), item(SHIELD))
  const better = new EquipGrid({ hasMark: true })
  better.setData(item(SPEAR + 10_000))
  better.setPosName('武器')
  const worse = new EquipGrid({ hasMark: true })
  worse.setData(item(SHIELD - 10_000))
  worse.setPosName('副手')
  worse.setSelect(true)
  const empty = new EquipGrid()
  empty.setData(undefined)
  empty.setPosName('护肩')
  return row([better, worse, empty], 120, 122)
})

specimen('LoneWenIcon', 'qualities', () => {
  const kinds = [...gameData.templates.itemTemplateList.records.values()]
  const patterns = [1, 2, 3, 4, 5, 6].flatMap((quality) => {
    const kind = kinds.find((kind) => kind.quality === quality && CATEGORYTYPE.isLongWen(kind.category))
    if (!kind) return []
    const pattern = new LongWenInfo()
    pattern.setInfo(kind.templateId, 1)
    return pattern
  })
  return row(
    patterns.map((pattern) => {
      const icon = new LoneWenIcon(pattern)
      icon.setPosition(43, 43)
      icon.showEffect()
      return icon
    }),
  )
})
specimen('SkillGrid', 'open, gray and locked', () => {
  const { skillTemplateList } = gameData.templates
  const skills = skillTemplateList.getSkillListByCareer(1).slice(0, 4)
  const grids = skills.map((id, i) => {
    const grid = new SkillGrid()
    grid.setSkillInfo(skillTemplateList.getSkill(id))
    if (i === 1) grid.setGray(true)
    if (i === 2) grid.setLocked(true)
    if (i === 3) grid.setIsShowGround(false)
    return grid
  })
  return row([...grids, new SkillGrid()])
})

specimen('RageGauge', 'values', () =>
  row(
    [0, 30, 75, 100].map((value) => {
      const gauge = new RageGauge()
      gauge.setGaugeValue(value, 100)
      gauge.setPosition(50, 50)
      return gauge
    }),
  ),
)
