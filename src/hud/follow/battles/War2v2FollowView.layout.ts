import { button, image, label, layout, node } from '../../../ui/layout/layout'

const text = { anchor: [0, 0.5] as [number, number], fontSize: 18, color: 0xf3ebdf, shadow: true as const }

export const war2v2FollowPanel = layout('war2v2FollowPanel.ExportJson', [229, 295], {
  bg: image(114.5, 147.5, { frame: 'plate/float.png', size: [229, 295] }),
  title: label(114.5, 273, { fontSize: 20, color: 0xe2b254, shadow: true, text: '双雄会' }),
  ownCamp: node(48, 216, {}),
  txtName1: label(88, 230, text),
  txtName0: label(88, 202, text),
  line2: image(114.5, 178, { frame: 'boardNew/ui_board53.png', size: [195, 4] }),
  owerCaption: label(22, 156, { ...text, color: 0xeacfb6, text: '占领' }),
  txtOwen: label(66, 156, text),
  btnKill: button(114.5, 118, { frame: 'btnNew/ui_btn2_2.png', size: [140, 42], text: '立即前往', fontSize: 20 }),
  sandBoxes: node(46, 58, {}),
})
