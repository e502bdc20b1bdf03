import { image, label, layout, mainButton, node, sprite } from '../../../ui/layout/layout'

/** A picture of the dungeon, with the entrance below. */
const entrance = {
  backPos: sprite(588, 308, {}),
  foot: image(588, 93, { frame: 'plate/dusk.png', size: [978, 108] }),
  btnDo: mainButton(966, 92, { size: [188, 60], fontSize: 26, text: '进入' }),
}

export const copySoloView = layout('copySoloView.ExportJson', [1200, 720], {
  ...entrance,
  awardTitle: label(120, 92, { anchor: [0, 0.5], fontSize: 20, color: 0xf6dfa4, text: '可得' }),
  cell: node(219, 92, { depth: 2 }),
})
export const copyBaptView = layout('copyBaptView.ExportJson', [1200, 720], entrance)
