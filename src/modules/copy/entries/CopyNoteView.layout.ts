import { button, image, label, layout } from '../../../ui/layout/layout'

const plate = (y: number) => image(148, y, { frame: 'plate/price.png', size: [264, 52] })
const more = (holder: string) => button(238, 26, { in: holder, frame: 'btnNew/ui_addBtn.png', scale: 0.86 })
const caption = { anchor: [0, 0.5] as [number, number], fontSize: 20, color: 0x795547 }

/** The description of a dungeon, and its price below. */
export const copyNoteView = layout('copyNoteView.ExportJson', [296, 408], {
  backPos: image(148, 204, { frame: 'plate/letter.png', size: [296, 400] }),
  txtName: label(148, 372, { fontSize: 26, color: 0x64312c, maxWidth: 264 }),
  txtLv: label(148, 336, { fontSize: 18, color: 0x795547 }),
  line: image(148, 314, { frame: 'boardNew/ui_board53.png', size: [248, 4] }),
  txtDes: label(24, 298, { anchor: [0, 1], align: 'left', valign: 'top', box: [248, 130], fontSize: 20 }),
  costBg: plate(124),
  txtCostName: label(14, 26, { in: 'costBg', ...caption, maxWidth: 120 }),
  txtCost: label(0, 26, { in: 'costBg', anchor: [0, 0.5], maxWidth: 72 }),
  btnBuy: more('costBg'),
  numBg: plate(60),
  numTitle: label(14, 26, { in: 'numBg', ...caption, text: '今日次数：' }),
  txtNum: label(116, 26, { in: 'numBg', anchor: [0, 0.5], maxWidth: 100 }),
  btnNum: more('numBg'),
})
