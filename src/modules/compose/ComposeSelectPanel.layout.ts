import { emptyNote, image, label, layout, node, popup, tileContainer } from '../../ui/layout/layout'

export const composeChooseView = popup('composeChooseView.ExportJson', [314, 522], '选择装备', {
  ...emptyNote(157, 246, '背包暂无需求装备'),
  itemListView__1: tileContainer(42, 42, { size: [230, 408] }),
})

export const composeChooseItem = layout('composeChooseItem.ExportJson', [230, 102], {
  bg: image(115, 51, { frame: 'plate/row.png', size: [230, 96] }),
  cell: node(5, 8, {}),
  nameLabel: label(103, 51, { anchor: [0, 0.5], maxWidth: 119 }),
})
