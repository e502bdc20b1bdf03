import { button, image, label, layout, node, sideButton, sprite } from '../../../ui/layout/layout'

/** x of both players, and of the middle between them. */
const sideX = { own: 236, mate: 446, middle: 341 }
const shoulder = (x: number) => image(x, 290, { frame: 'barNew/ui_bar26.png', size: [200, 44] })
const name = (x: number) => label(x, 290, { color: 0xf3ebdf, shadow: true, maxWidth: 170 })
/** Covers the picture and the name of a player. */
const place = (x: number) => button(x, 376, { size: [196, 220] })

/** A scroll with both players and the daily boxes. The right column is created in the code. */
export const war2v2Panel = layout('war2v2Panel.ExportJson', [1200, 720], {
  backPos: sprite(sideX.middle, 337.5, { outPic: 'war2v2Back.png' }),
  foot: image(sideX.middle, 101, { frame: 'plate/dusk.png', size: [456, 126] }),
  side0: sprite(118, 337.5, { outPic: 'bagSide.png' }),
  side1: sprite(564, 337.5, { outPic: 'bagSide.png', scale: [-1, 1] }),

  infoLayer: node(0, 0, {}),
  btnMy: place(sideX.own),
  btnOther: place(sideX.mate),
  titleImg0: sprite(sideX.own, 400, { in: 'infoLayer' }),
  titleImg1: sprite(sideX.mate, 400, { in: 'infoLayer' }),
  shoulder0: shoulder(sideX.own),
  shoulder1: shoulder(sideX.mate),
  txtMyName: name(sideX.own),
  txtOtherName: name(sideX.mate),
  barPos: node(186, 108, {}),

  layerMatch: node(578, 337, { depth: 20, visible: false }),
  veil: image(10, 0.5, { in: 'layerMatch', frame: 'boardNew/ui_blackBoard.png', size: [984, 603], opacity: 190 }),
  matchTitle: sprite(10, 44, { in: 'layerMatch', outPic: 'matchTitleBg.png' }),
  enterBtn: sideButton(10, -44, { in: 'layerMatch', text: '取消' }),
})

export const war2v2ChestView = layout('war2v2ChestView.ExportJson', [0, 0], {
  box: sprite(0, 0, { scale: 0.84 }),
  gotFlag: sprite(0, 0, { frame: 'flagNew/ui_hasGotFlag.png', scale: 0.8, visible: false }),
  targetLabel: label(0, -42, { fontSize: 18, color: 0xf6dfa4 }),
  redDot: sprite(20, 15, { frame: 'iconNew/ui_numTipIcon.png', visible: false }),
})
