import { button, image, label, layout, sprite, tileContainer } from '../../../ui/layout/layout'

const CHIP = 'iconNew/ui_longWenSuiPian.png'

/** The player's chips next to the tabs, and all patterns for sale. */
export const longWenExchangeView = layout('longWenExchangeView.ExportJson', [1200, 720], {
  chipBg: image(1004, 620, { frame: 'boardNew/ui_board2.png', size: [152, 32] }),
  chip: sprite(932, 620, { frame: CHIP }),
  txt_chip: label(1008, 620, { fontSize: 20, color: 0xf3ebdf }),
  itemLayer__1: tileContainer(96, 36, { size: [984, 544] }),
})

export const longWenExchangeItemView = layout('longWenExchangeItemView.ExportJson', [485, 123], {
  bg: image(242.5, 61.5, { frame: 'plate/row.png', size: [485, 123] }),
  txt_name: label(109, 94, { anchor: [0, 0.5], maxWidth: 200 }),
  txtCondi: label(109, 27, { anchor: [0, 0.5], fontSize: 18, color: 0x795547 }),
  icon: sprite(372, 92, { frame: CHIP }),
  txt_need: label(394, 92, { anchor: [0, 0.5] }),
  btnChange: button(397, 42, { frame: 'btnNew/ui_btn2_2.png', size: [140, 54], text: '兑换' }),
})
