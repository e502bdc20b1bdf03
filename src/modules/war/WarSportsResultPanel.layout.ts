import { image, label, layout, mainButton, sprite } from '../../ui/layout/layout'

/** x of the middle between the moonlight and the right edge. */
const middle = 746
const caption = (y: number) => label(middle - 24, y, { anchor: [1, 0.5], fontSize: 20, color: 0xf6dfa4 })
const value = (y: number) => label(middle + 24, y, { anchor: [0, 0.5], color: 0xf3ebdf })

/** The result and the gains. The background is higher than the window. */
export const warSportsResultPanel = layout('warSportsResultPanel.ExportJson', [1240, 380], {
  board: image(620, 190, { outPic: 'jiesuanBack.png', size: [844, 460] }),
  moonlight: sprite(330, 190, { outPic: 'jieSuan/moonlit.png' }),
  flagImg: sprite(middle, 330, {}),
  tipsLabel: label(middle, 236, { color: 0xf3ebdf, maxWidth: 540 }),
  tipsLabel1: caption(176),
  icon1: sprite(middle, 176, {}),
  scoreLabel: value(176),
  tipsLabel2: caption(136),
  icon2: sprite(middle, 136, {}),
  honorLabel: value(136),
  overTipsLabel: label(0, 136, { anchor: [0, 0.5], fontSize: 18, color: 0xf6dfa4 }),
  exitBtn: mainButton(middle, 56, { text: '退出' }),
  countDownLabel: label(middle, 4, { fontSize: 18, color: 0xf6dfa4 }),
})
