import { image, label, layout, listView, mainButton, node, sideButton, sprite } from '../../../ui/layout/layout'

const fact = (y: number) => label(516, y, { anchor: [0, 0.5], fontSize: 20, color: 0x795547, maxWidth: 150 })

/** A card per boss, and below them the rewards of the selected one. */
export const copyShilianPanel = layout('copyShilianPanel.ExportJson', [1200, 720], {
  itemListView: listView(97, 150, { size: [982, 430], direction: 'horizontal', spacing: 18 }),
  foot: image(588, 90, { frame: 'plate/sheet.png', size: [984, 108] }),
  cell1: node(163, 90, { depth: 2 }),
  scoreLabel: fact(107),
  countLabel: fact(75),
  helpPos: node(690, 75, {}),
  teamBtn: sideButton(806, 90, { text: '组队' }),
  autoBtn: mainButton(974, 90),
})

export const copyShilianItem = layout('copyShilianItem.ExportJson', [232, 430], {
  bg: sprite(116, 215, {}),
  foot: image(116, 55, { frame: 'plate/dusk.png', size: [226, 104] }),
  titleLabel: label(116, 82, { fontSize: 26, color: 0xf3ebdf, shadow: true, maxWidth: 210 }),
  levelLabel: label(116, 50, { fontSize: 20, color: 0xf6dfa4 }),
  conditionLabel: label(116, 23, { fontSize: 18, color: 0xff8070, text: '等级不足，无法挑战' }),
  selectedImg: image(116, 215, { frame: 'plate/around.png', size: [232, 430], visible: false }),
})
