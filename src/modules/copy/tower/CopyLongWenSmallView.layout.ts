import { button, image, label, layout, node, sprite, tileContainer } from '../../../ui/layout/layout'

const line = (y: number) => image(571.5, y, { outPic: 'copyLongWen/copyLongWenLine0.png', size: [825, 8] })

/** The chapter on the left, its stages on the right. */
export const copyLongWenSmallView = layout('copyLongWenSmallView.ExportJson', [984, 430], {
  bigItemPos: node(0, 0, {}),
  backSign: button(71.5, 34, {
    frame: 'btnNew/ui_btn2_2.png',
    size: [119, 44],
    fontSize: 20,
    text: '全部章节',
    touch: false,
  }),
  line0: line(427),
  line1: line(3),
  itemLayer__1: tileContainer(159, 6, { size: [825, 418], direction: 'horizontal' }),
})

export const copyLongWenSmallItemView = layout('copyLongWenSmallItemView.ExportJson', [121, 418], {
  bg0: sprite(60.5, 209, {}),
  foot: image(60.5, 27, { frame: 'plate/dusk.png', size: [115, 46] }),
  txtIndex: label(60.5, 27, { fontSize: 20, color: 0xf6dfa4 }),
  nameBg: image(60.5, 296, { frame: 'plate/dusk.png', size: [40, 180] }),
  txt1: label(60.5, 296, { box: [26, 0], fontSize: 26, color: 0xf3ebdf, shadow: true }),
  iconComplete: sprite(60.5, 92, { frame: 'flagNew/ui_isDone.png', visible: false }),
  iconFight: sprite(60.5, 92, { frame: 'iconNew/ui_moveIcon0.png', visible: false }),
  selectImg: image(60.5, 209, { frame: 'plate/around.png', size: [121, 418], visible: false }),
})
