import { image, label, layout } from '../layout/layout'

const caption = (y: number) => label(24, y, { anchor: [0, 0.5], fontSize: 20, color: 0x795547 })
const value = (y: number) => label(24, y, { anchor: [0, 0.5], fontSize: 20 })

export const longWenTip = layout('longWenTip.ExportJson', [355, 400], {
  bg0: image(177.5, 200, { frame: 'boardNew/ui_board1.png', size: [355, 400] }),
  txtName: label(177.5, 374, { maxWidth: 270 }),
  txtType: label(128, 292, { anchor: [0, 0.5], fontSize: 20, color: 0x795547, text: '类型：龙纹' }),
  txtName0: caption(224),
  txtValue0: value(224),
  txtName1: caption(194),
  txtValue1: value(194),
  line: image(177.5, 170, { frame: 'boardNew/ui_board53.png', size: [307, 4] }),
  txtDes: label(24, 156, { anchor: [0, 1], align: 'left', valign: 'top', box: [307, 84], fontSize: 20 }),
  txtFram: label(24, 68, {
    anchor: [0, 1],
    align: 'left',
    valign: 'top',
    box: [307, 44],
    fontSize: 18,
    color: 0x795547,
  }),
})
