import { image, label, layout, mainButton, node, sprite } from '../../../ui/layout/layout'

const caption = (y: number) => label(0, y, { in: 'info', anchor: [0, 0.5], fontSize: 22, color: 0xf6dfa4 })
const icon = (y: number) => image(132, y, { in: 'info' })
const value = (y: number) => label(154, y, { in: 'info', anchor: [0, 0.5], fontSize: 22, color: 0xf3ebdf })
/** x of the middle between the moonlight and the right edge. */
const middle = 475

/** The background is wider than the window. The stars are in the moonlight. */
export const copyComplatePanel = layout('copyComplatePanel.ExportJson', [700, 460], {
  borad: image(350, 230, { outPic: 'jiesuanBack.png', size: [760, 460] }),
  moonlight: sprite(102, 230, { outPic: 'jieSuan/moonlit.png' }),
  flagImg: sprite(middle, 388, { outPic: 'jieSuan/success.png' }),
  info: node(250, 0, {}),
  txt0: caption(312),
  icon0: icon(312),
  txtValue0: value(312),
  txt1: caption(276),
  icon1: icon(276),
  txtValue1: value(276),
  txt2: label(0, 234, { in: 'info', anchor: [0, 0.5], color: 0xf6dfa4 }),
  cellPos: node(0, 126, { in: 'info' }),
  /** Shown for dungeons without further results. */
  txtPlain: label(middle, 216, { fontSize: 26, color: 0xf6dfa4, text: '恭喜通关，江湖又添一段佳话' }),
  btn0: mainButton(middle, 62, { text: '确认' }),
})
