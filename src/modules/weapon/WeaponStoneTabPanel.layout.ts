import { button, image, label, layout, node, sprite } from '../../ui/layout/layout'
import { pageNodes, rowNodes } from './weaponNodes'

/** The selected piece in front of the moon, surrounded by its four gems. */
export const weaponStonePanel = layout('weaponStonePanel.ExportJson', [1200, 720], {
  ...pageNodes,
  totalBack: sprite(761.5, 337.5, { outPic: 'weaponStoneBack.png' }),
  powerPos: node(640, 628, {}),
  glow: sprite(757.5, 430, { in: 'detail', frame: 'plate/halo.png' }),
  cell: node(705.9, 378.4, { in: 'detail', scale: 1.2 }),
  stone1: node(973, 304, { in: 'detail' }),
  stone2: node(853, 193, { in: 'detail' }),
  stone3: node(663, 193, { in: 'detail' }),
  stone4: node(542, 304, { in: 'detail' }),
})

const lineBg = (i: number) => image(0, -62 - 28 * i, { frame: 'boardNew/ui_board2.png', size: [140, 26] })
const line = (i: number) => label(0, -62 - 28 * i, { fontSize: 18, color: 0xf3ebdf, maxWidth: 128 })

/** A place for a gem. Below it are the gem's attributes, or the condition for opening it. The origin is its middle. */
export const weaponStoneView = layout('weaponStoneView.ExportJson', [0, 0], {
  cell: node(-43, -43, {}),
  icon: sprite(0, 0, { visible: false }),
  bg0: lineBg(0),
  bg1: lineBg(1),
  bg2: lineBg(2),
  txtEff0: line(0),
  txtEff1: line(1),
  txtEff2: line(2),
  clickBtn: button(0, 0, { size: [96, 96] }),
})

/** From right to left, like the places around the piece. */
const gem = (i: number) => sprite(266 - i * 46, 30, {})

export const weaponStonItemView = layout('weaponStonItemView.ExportJson', [331, 97], {
  ...rowNodes,
  txtName: label(110, 64, { anchor: [0, 0.5], maxWidth: 132, color: 0x64312c }),
  place: label(300, 64, { anchor: [1, 0.5], fontSize: 18, color: 0x795547 }),
  cell0: gem(0),
  cell1: gem(1),
  cell2: gem(2),
  cell3: gem(3),
})
