import { emptyNote, image, mainButton, popup, scrollView, tileContainer } from '../../ui/layout/layout'

/** The finds on the left, their records on the right. */
export const jpxbWarehousePanel = popup('jpxbWarehousePanel.ExportJson', [880, 550], '寻宝仓库', {
  well: image(252, 290, { frame: 'plate/well.png', size: [420, 392] }),
  itemListView__1: tileContainer(50, 102, { size: [404, 376] }),
  allGetBtn: mainButton(252, 58, { text: '一键取出' }),
  sheet: image(658, 254, { frame: 'plate/sheet.png', size: [360, 464] }),
  recordListView__1: scrollView(488, 24, { size: [350, 460] }),
  ...emptyNote(658, 254, '暂无记录'),
})
