import { app } from '../../core/app'
import { specimen } from '../../gallery/gallery'
import { onBoard } from '../../gallery/onBoard'
import { NxNode } from '../display/NxNode'
import { LimitListItem } from './LimitListItem'
import { LimitPanel } from './LimitPanel'
import { MultipleListView } from './MultipleListView'
import { PropertyItem } from './PropertyItem'
import { PropertyItemView } from './PropertyItemView'
import { PropertyListView } from './PropertyListView'

specimen('LimitPanel', 'filter', () => {
  const stages = ['全部', ...'一二三四五六七八九十'].map((stage, i) => (i ? `${stage}阶` : stage))
  app.layerManager.addPanel(
    new LimitPanel({
      title: '筛选装备',
      left: { title: '筛选品阶', texts: stages, index: 2 },
      right: { title: '筛选品质', texts: ['全部', '蓝色', '紫色', '橙色', '红色'] },
      onConfirm: () => {},
    }),
  )
})

class Choices extends MultipleListView<string> {
  protected newSubItem(text: string) {
    const item = new LimitListItem(text)
    item.setContentSize(336, 103)
    for (const part of item.children) part.setPosition(part.x + 61, part.y + 32)
    return item
  }
}
specimen('MultipleListView', 'unfolded', () => {
  const names = ['普通外观', '珍稀外观', '限时外观', '活动外观']
  const view = new Choices({ names, subLists: [undefined, ['青鸾', '白泽', '麒麟', '重明'], ['玄武'], []] })
  const board = app.uiFactory.newBoard('boardNew/ui_board10.png', view.width, view.height)
  board.setAnchorPoint(0, 0)
  view.addChild(board, -1)
  view.setSelect(1)
  view.setSubSelect(0)
  return view
})

const attributes = [1, 2, 3, 4, 5, 6, 7].map((id, i) => ({ id, value: 10 ** (i + 2) }))
specimen('PropertyItemView', 'rows', () => {
  const rows = attributes.slice(0, 4).map(({ id, value }, i) => {
    const row = new PropertyItemView(i)
    row.setCompareData(id, value, [120, -35, 0, 99_999][i])
    return row
  })
  return onBoard(...rows)
})
specimen('PropertyItem', 'in columns', () =>
  onBoard(
    ...attributes.slice(0, 4).map(({ id, value }, i) => {
      const row = new PropertyItem(118, 110)
      row.setValue(id, value, 0, value + ([1240, -35, 0, 99_999][i] ?? 0))
      return row
    }),
  ),
)
specimen('PropertyItem', 'as wide as their texts', () =>
  onBoard(
    ...[1, 3, 9].map((id, i) => {
      const row = new PropertyItem()
      row.setSymbol(1)
      row.setValue(id, 1234, i, 1384)
      return row
    }),
  ),
)
specimen('PropertyListView', 'two columns', () => {
  const board = app.uiFactory.newBoard('boardNew/ui_board58.png', 420, 130)
  board.setAnchorPoint(0, 0)
  const list = new PropertyListView(2)
  list.setInfos(attributes)
  list.setPosition(10, 120)
  const all = new NxNode()
  all.setContentSize(420, 130)
  all.addChild(board)
  all.addChild(list)
  return all
})
