import { image, label, layout, mainButton, node, sprite } from '../../ui/layout/layout'

const SIZE = [820, 500] as const
const MIDDLE = SIZE[0] / 2
const cell = (i: number) => node(MIDDLE + 102 * (i - 1), 222, { anchor: [0.5, 0.5], size: [86, 86] })

/** The welcome window of a new player. */
export const welcomePanel = layout('welcomePanel.ExportJson', [...SIZE], {
  bg: sprite(MIDDLE, SIZE[1] / 2, { outPic: 'welcomePanelBg.png' }),
  band: image(MIDDLE, 440, { frame: 'barNew/ui_bar26.png', size: [400, 44] }),
  titleLabel: label(MIDDLE, 440, { text: '欢迎来到江湖', fontSize: 26, color: 0xf6dfa4, shadow: true }),
  sheet: image(MIDDLE, 224, { frame: 'plate/letter.png', size: [390, 270] }),
  noteLabel: label(MIDDLE, 314, { text: '送上一份见面礼', fontSize: 22, color: 0x64312c }),
  cell_0: cell(0),
  cell_1: cell(1),
  cell_2: cell(2),
  getBtn: mainButton(MIDDLE, 132, {}),
})
