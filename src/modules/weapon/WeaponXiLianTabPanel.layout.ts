import { button, checkBox, image, label, layout, mainButton, node, sprite } from '../../ui/layout/layout'
import { pageNodes, rowNodes } from './weaponNodes'

const detail = { in: 'detail' } as const
const CELL_PICTURE = 'cellNew/ui_cellImg1.png'
const caption = { ...detail, color: 0xf6dfa4, shadow: true } as const
/** y of a line. Its text is created in the code, between the lock and the button. */
const lineY = (i: number) => 352 - i * 46
const lock = (i: number) => checkBox(463, lineY(i), detail)
const lockName = (i: number) =>
  label(500, lineY(i), { ...detail, anchor: [0, 0.5], fontSize: 18, color: 0x795547, text: '锁' })
const open = (i: number) =>
  button(1005, lineY(i), { ...detail, frame: 'btnNew/ui_btn2_2.png', size: [102, 36], text: '开启', fontSize: 18 })

/** The piece with its lines, and with the best possible ones; below, all lines and the price for new ones. */
export const weaponXiLianPanel = layout('weaponXiLianPanel.ExportJson', [1200, 720], {
  ...pageNodes,
  infoBack: sprite(761.5, 207, { outPic: 'weaponXilianBack.png' }),

  scoreBand: image(761.5, 609, { ...detail, frame: 'barNew/ui_bar26.png', size: [400, 44] }),
  scoreTitle: label(740, 609, { ...caption, anchor: [1, 0.5], text: '洗炼评分' }),
  txtScore: label(756, 609, { ...detail, anchor: [0, 0.5], fontSize: 24, color: 0xf3ebdf, shadow: true }),
  arrowPos: sprite(840, 609, { ...detail, scale: 0.66, visible: false }),
  txtSub: label(855, 609, { ...detail, anchor: [0, 0.5], fontSize: 20, shadow: true }),

  itemBack0: sprite(631, 452, { ...detail, outPic: 'weaponXilian0.png' }),
  itemBack1: sprite(892, 452, { ...detail, outPic: 'weaponXilian1.png' }),
  cell0: node(579.4, 467.4, { ...detail, scale: 1.2 }),
  cell1: node(840.4, 467.4, { ...detail, scale: 1.2 }),
  arrow: sprite(761.5, 519, { ...detail, frame: 'plate/onward.png' }),
  nowTitle: label(631, 397, { ...caption, fontSize: 20, text: '当前' }),
  bestTitle: label(892, 397, { ...caption, fontSize: 20, text: '极品' }),

  cbs0: lock(0),
  cbs1: lock(1),
  cbs2: lock(2),
  cbs3: lock(3),
  cbt0: lockName(0),
  cbt1: lockName(1),
  cbt2: lockName(2),
  cbt3: lockName(3),
  btp0: open(0),
  btp1: open(1),
  btp2: open(2),
  btp3: open(3),

  checkBox1: checkBox(463, 168, detail),
  txtStr: label(502, 168, { ...detail, anchor: [0, 0.5], fontSize: 20 }),
  needItemCell: image(510, 88, { ...detail, frame: CELL_PICTURE }),
  btn0: mainButton(974, 88, { ...detail, text: '洗炼' }),
})

export const weaponXiLianItemView = layout('weaponXiLianItemView.ExportJson', [331, 97], {
  ...rowNodes,
  txt0: label(110, 64, { anchor: [0, 0.5], text: '洗炼部位：', maxWidth: 195 }),
  txtName: label(216, 64, { anchor: [0, 0.5], maxWidth: 90 }),
  lock: sprite(51, 56, { depth: 3, frame: 'iconNew/ui_lockBigIcon.png', visible: false }),
  bg1: image(51, 22, { depth: 4, frame: 'boardNew/ui_grayBoard.png', size: [78, 25] }),
  txtOpen: label(51, 22, { depth: 5, fontSize: 18, color: 0xf3ebdf, text: '开启' }),
  btnOpen: button(51, 48.5, { depth: 20, frame: 'boardNew/ui_alphaBoard.png', size: [86, 86] }),
})
