import { image, label, layout, mainButton, sprite } from '../../../ui/layout/layout'

const caption = (x: number, y: number, text: string) =>
  label(x, y, { anchor: [1, 0.5], fontSize: 22, color: 0xf6dfa4, text })
const value = (x: number, y: number) => label(x, y, { anchor: [0, 0.5], fontSize: 22, color: 0xf3ebdf })
/** x of the middle between the moonlight and the right edge. */
const middle = 656

/** The background is higher than the window. A new record is stamped on the right. */
export const copyExpComplatePanel = layout('copyExpComplatePanel.ExportJson', [1060, 420], {
  borad: image(530, 210, { outPic: 'jiesuanBack.png', size: [800, 460] }),
  moonlight: sprite(262, 210, { outPic: 'jieSuan/moonlit.png' }),
  statePos: sprite(middle, 368, { outPic: 'jieSuan/success.png' }),
  titleMonster: caption(522, 284, '击杀怪物：'),
  txtMonster: value(524, 284),
  titleTime: caption(792, 284, '挑战时间：'),
  txtTime: value(794, 284),
  titleExp: caption(522, 218, '获得经验：'),
  txtExp: label(524, 218, { anchor: [0, 0.5], fontSize: 40, color: 0xf6dfa4 }),
  jiantou: image(0, 218, { frame: 'iconNew/arrowSmall.png' }),
  txtGet: label(412, 146, { anchor: [0, 0.5], color: 0x8fdc7c }),
  recordPos: sprite(838, 166, { outPic: 'jieSuan/newrecord.png' }),
  btn1: mainButton(middle, 48),
})
