import { button, image, label, layout, listView, node, sprite } from '../../ui/layout/layout'

const caption = (x: number, y: number, text = '') =>
  label(x, y, { anchor: [0, 0.5], fontSize: 20, color: 0x795547, text })
const value = (x: number, y: number) => label(x, y, { anchor: [0, 0.5], fontSize: 20 })

/** The moves of a manual next to each other, and below them the details of the selected one. */
export const zhaoshiView = layout('zhaoshiView.ExportJson', [1200, 720], {
  juexueTitleImg: sprite(600, 678, {}),
  well: image(588, 449, { frame: 'plate/well.png', size: [984, 380] }),
  listView__1: listView(229, 267, { size: [718, 364], direction: 'horizontal', spacing: 6 }),
  leftArrowBtn: button(162, 449, { frame: 'iconNew/ui_arrowIcon2.png' }),
  rightArrowBtn: button(1014, 449, { frame: 'iconNew/ui_arrowIcon3.png' }),

  sheet: image(588, 139.5, { frame: 'plate/sheet.png', size: [984, 207] }),
  zhaoshiName: label(120, 214, { anchor: [0, 0.5], color: 0x64312c }),
  skillDescLabel: label(120, 194, { anchor: [0, 1], align: 'left', valign: 'top', box: [500, 0], fontSize: 20 }),
  juexueImg: sprite(330, 104, { outPic: 'juexue/ui_juexueLine.png' }),
  getPathDesc: caption(120, 72),
  getPathTxt: value(220, 72),

  cellImg: node(778, 50, {}),
  countBg: image(43, 17, { in: 'cellImg', depth: 9, frame: 'boardNew/ui_grayBoard.png', size: [78, 25] }),
  needCountLabel: label(43, 17, { in: 'cellImg', depth: 9, fontSize: 18 }),
  upBtn: button(974, 93, { frame: 'btnNew/ui_btn2_1.png', size: [172, 54], fontSize: 24 }),
  hasActivedFlag: sprite(974, 93, { frame: 'flagNew/ui_learnedFlag.png' }),

  curAddPropertyDesc: caption(680, 200, '当前加成：'),
  curPropertyLabel: value(780, 200),
  nextAddPropertyDesc: caption(680, 156, '下级加成：'),
  nextPropertyLabel: value(780, 156),
  tipLabel: caption(680, 93, '经验'),
  expNode: node(733, 93, {}),
})

export const zhaoshiItem = layout('zhaoshiItem.ExportJson', [175, 364], {
  ground: sprite(87.5, 182, { outPic: 'juexue/ui_zhaoshiBg.png' }),
  zhaoshiImg: sprite(87.5, 330, {}),
  manImg: sprite(87.5, 156, {}),
  selectIcon: image(87.5, 182, { frame: 'plate/around.png', size: [175, 364], visible: false }),
  redDotImg: sprite(161, 350, { frame: 'flagNew/ui_flagImg1.png', visible: false }),
})
