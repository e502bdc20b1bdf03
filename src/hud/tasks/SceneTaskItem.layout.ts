import { image, label, layout, node, sprite } from '../../ui/layout/layout'

export const sceneTaskItem = layout('sceneTaskItem.ExportJson', [257, 64], {
  bg: image(126.5, 32, { frame: 'boardNew/ui_board203.png', size: [253, 60] }),
  selectImg: image(126.5, 32, { frame: 'boardNew/ui_board206.png', size: [254, 62], visible: false }),
  flyBtn: sprite(31, 32, { frame: 'sceneIconNew/ui_flyIcon2.png' }),
  /** x of the texts, without the fly button and beside it. */
  textPos: node(10, 0, {}),
  textPosII: node(67, 0, {}),
  titleLabel: label(10, 45, { anchor: [0, 0.5], fontSize: 20, shadow: true }),
})
