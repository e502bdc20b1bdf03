import { image, label, layout, mainButton, sprite } from '../../ui/layout/layout'

const caption = (y: number) => label(596, y, { anchor: [1, 0.5], fontSize: 20, color: 0xf6dfa4 })
const value = (y: number) => label(644, y, { anchor: [0, 0.5], color: 0xf3ebdf })

/** The outcome, and what it brings. */
export const warSportsResultPanel = layout('warSportsResultPanel.ExportJson', [1240, 380], {
  board: image(620, 190, { outPic: 'jiesuanBack.png', size: [844, 380] }),
  flagImg: sprite(620, 300, {}),
  tipsLabel: label(620, 208, { color: 0xf3ebdf, mostWidth: 780 }),
  tipsLabel1: caption(148),
  icon1: sprite(620, 148, {}),
  scoreLabel: value(148),
  tipsLabel2: caption(110),
  icon2: sprite(620, 110, {}),
  honorLabel: value(110),
  overTipsLabel: label(0, 110, { anchor: [0, 0.5], fontSize: 18, color: 0xf6dfa4 }),
  exitBtn: mainButton(620, 48, { text: '退 出' }),
  countDownLabel: label(718, 48, { anchor: [0, 0.5], fontSize: 18, color: 0xf6dfa4 }),
})
