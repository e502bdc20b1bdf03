import { image, label, layout, node, sideButton, sprite, tileContainer } from '../../ui/layout/layout'

/** A chest above the list of gifts. */
export const welfareLevelPanel = layout('welfareLevelPanel.ExportJson', [1200, 720], {
  titleBg: sprite(588, 550.5, { outPic: 'welfare/welfareLevelBg.png' }),
  surplusNum: sprite(976, 486, { depth: 8 }),
  ScrollView__1: tileContainer(96, 36, { size: [994, 410] }),
})

export const welfareLevelItem = layout('welfareLevelItem.ExportJson', [994, 136], {
  bg: image(492, 71, { frame: 'plate/row.png', size: [984, 130] }),
  levelLabel: label(24, 71, { anchor: [0, 0.5], fontSize: 22, color: 0x64312c }),
  countLabel: label(24, 54, { anchor: [0, 0.5], fontSize: 18, color: 0x795547 }),
  awardPos: node(216, 28, {}),
  useBtn: sideButton(890, 71, { text: '领取' }),
  stateIcon: sprite(890, 71, {}),
})
