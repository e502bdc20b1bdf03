import { image, label, layout, mainButton, sprite } from '../../../ui/layout/layout'

const caption = (x: number, y: number, text: string) => label(x, y, { anchor: [1, 0.5], color: 0xf6dfa4, text })
const value = (x: number, y: number) => label(x, y, { anchor: [0, 0.5], color: 0xf3ebdf })

/** The ground lies to the right, where a new record is stamped. */
export const copyExpComplatePanel = layout('copyExpComplatePanel.ExportJson', [1060, 420], {
  borad: image(530, 210, { outPic: 'jiesuanBack.png', size: [800, 420] }),
  statePos: sprite(530, 356, { outPic: 'jieSuan/success.png' }),
  titleMonster: caption(370, 282, '击杀怪物：'),
  txtMonster: value(372, 282),
  titleTime: caption(670, 282, '挑战时间：'),
  txtTime: value(672, 282),
  titleExp: caption(370, 214, '获得经验：'),
  txtExp: label(372, 214, { anchor: [0, 0.5], fontSize: 40, color: 0xf6dfa4 }),
  jiantou: image(0, 214, { frame: 'iconNew/arrowSmall.png' }),
  txtGet: label(372, 146, { anchor: [0, 0.5], color: 0x04c416 }),
  recordPos: sprite(838, 166, { outPic: 'jieSuan/newrecord.png' }),
  btn1: mainButton(530, 62),
})
