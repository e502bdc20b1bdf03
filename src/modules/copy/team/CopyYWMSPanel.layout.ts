import { image, label, layout, mainButton, node, sideButton, sprite } from '../../../ui/layout/layout'

/** A picture of the dungeon, with the conditions on the right and the rewards below. */
export const copyJuexuePanel = layout('copyJuexuePanel.ExportJson', [1200, 720], {
  bg: sprite(588, 308, { outPic: 'copyBack72001.png' }),
  notePos: node(776, 162, {}),
  foot: image(588, 93, { frame: 'plate/dusk.png', size: [978, 108] }),
  awardTitle: label(120, 92, { anchor: [0, 0.5], fontSize: 20, color: 0xf6dfa4, text: '可得' }),
  cell1: node(219, 92, { depth: 2 }),
  sweepBtn: sideButton(654, 92, { text: '扫荡', visible: false }),
  teamBtn: sideButton(806, 92, { text: '组队' }),
  autoBtn: mainButton(974, 92),
})
