import {
  checkBox,
  emptySign,
  image,
  label,
  layout,
  listView,
  mainButton,
  sideButton,
  sprite,
  tileContainer,
} from '../../../ui/layout/layout'

/** The records on the left, the warehouse on the right, laid out like the bag. */
export const clubWareHousePanel = layout('clubWareHousePanel.ExportJson', [1200, 720], {
  sheet: image(341, 337.5, { frame: 'plate/sheet.png', size: [490, 603] }),
  recordTitle: label(341, 613, { fontSize: 22, color: 0x64312c, text: '仓库记录' }),
  line: image(341, 587, { frame: 'boardNew/ui_board53.png', size: [442, 4] }),
  recordView: listView(120, 52, { size: [445, 521], spacing: 5 }),
  ...emptySign(341, 312, 'noRecords.png', '暂无记录'),

  scoreBg: image(690, 613, { frame: 'plate/price.png', size: [176, 42] }),
  scoreIcon: sprite(626, 613, { frame: 'iconNew/ui_club_cang.png' }),
  wareHouseScore: label(650, 613, { anchor: [0, 0.5], fontSize: 22 }),
  warehouseCount: label(1072, 613, { anchor: [1, 0.5], fontSize: 20, color: 0x795547 }),
  well: image(841, 341, { frame: 'plate/well.png', size: [478, 478] }),
  scrollView__1: tileContainer(610, 110, { size: [462, 470] }),

  checkBox: checkBox(602, 63, { text: '仅本职业', fontSize: 20, color: 0x795547 }),
  limitBtn: sideButton(674, 63, { text: '筛选装备' }),
  cleanBtn: sideButton(826, 63, { text: '批量处理' }),
  donateBtn: mainButton(994, 63, { text: '捐献装备' }),
})
