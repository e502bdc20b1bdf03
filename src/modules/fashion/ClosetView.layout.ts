import { image, label, layout, listView, mainButton, node, sideButton } from '../../ui/layout/layout'

/** Replaces the details of a look: the closet's level, the sum of all looks, and the bonus of the level. */
export const closetView = layout('closetView.ExportJson', [1200, 720], {
  levelLabel: label(584, 609, { fontSize: 24, color: 0xf3ebdf, shadow: true }),
  expNode: node(435, 140, {}),
  battlePowerNode: node(469, 106, {}),

  sheet: image(956, 337.5, { frame: 'plate/sheet.png', size: [248, 603] }),
  txtLabel3: label(956, 613, { text: '总体属性', color: 0x64312c }),
  propertysListView0: listView(856, 370, { size: [200, 224], spacing: 0 }),
  line: image(956, 362, { frame: 'boardNew/ui_board53.png', size: [216, 4] }),
  txtLabel4: label(956, 340, { text: '等级加成', color: 0x64312c }),
  propertysListView1: listView(856, 192, { size: [200, 128], spacing: 0 }),
  btn4: sideButton(956, 146, { text: '分解' }),
  btn5: mainButton(956, 78, { text: '升级' }),
})
