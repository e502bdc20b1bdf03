import { button, image, label, layout, node, sprite, tileContainer, title } from '../../ui/layout/layout'

export const fuwenTotalPreviewPanel = layout('fuwenTotalPreviewPanel.ExportJson', [860, 520], {
  Image_25: sprite(430, 260, { outPic: 'xunBao/fuwenBg.png' }),
  titleLabel: title(430, 488, '龙纹图鉴'),
  closeBtn: button(832, 492, { frame: 'btnNew/ui_closeBtn.png' }),
  scrollView: tileContainer(40, 60, { size: [780, 396] }),
  note: label(430, 38, { fontSize: 18, color: 0x795547, text: '在万象塔中走得越远，图鉴里的龙纹越多' }),
})

const cell = (column: number) => node(97.5 + column * 195, 72, { scale: 0.88 })
const name = (column: number) => label(97.5 + column * 195, 19, { fontSize: 20, maxWidth: 180 })
export const fuwenPreviewItem = layout('fuwenPreviewItem.ExportJson', [780, 120], {
  bg: image(390, 60, { frame: 'plate/row.png', size: [780, 116] }),
  cell1: cell(0),
  cell2: cell(1),
  cell3: cell(2),
  cell4: cell(3),
  infoLabel1: name(0),
  infoLabel2: name(1),
  infoLabel3: name(2),
  infoLabel4: name(3),
})
