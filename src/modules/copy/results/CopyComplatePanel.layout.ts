import { image, label, layout, mainButton, node, sprite } from '../../../ui/layout/layout'

const caption = (y: number) => label(0, y, { in: 'info', anchor: [0, 0.5], color: 0xf6dfa4 })
const icon = (y: number) => image(126, y, { in: 'info' })
const value = (y: number) => label(148, y, { in: 'info', anchor: [0, 0.5], color: 0xf3ebdf })

/** The ground reaches beyond both sides; the stars stand left of the rewards. */
export const copyComplatePanel = layout('copyComplatePanel.ExportJson', [700, 460], {
  borad: image(350, 230, { outPic: 'jiesuanBack.png', size: [760, 460] }),
  flagImg: sprite(350, 398, { outPic: 'jieSuan/success.png' }),
  info: node(210, 0, {}),
  txt0: caption(330),
  icon0: icon(330),
  txtValue0: value(330),
  txt1: caption(292),
  icon1: icon(292),
  txtValue1: value(292),
  txt2: caption(244),
  cellPos: node(0, 130, { in: 'info' }),
  btn0: mainButton(350, 62, { text: '确 认' }),
})
