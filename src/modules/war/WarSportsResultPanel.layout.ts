import { image, label, layout, mainButton, sprite } from '../../ui/layout/layout'

/** x of the middle between the moonlight and the right edge. */
const middle = 746
/** x of the left ends of the texts. */
const left = 500
const caption = (y: number) => label(left, y, { anchor: [0, 0.5], fontSize: 20, color: 0xf6dfa4 })
const icon = (y: number) => sprite(620, y, {})
const value = (y: number) => label(644, y, { anchor: [0, 0.5], color: 0xf3ebdf })

/** The result and the gains. The background is higher than the window. */
export const warSportsResultPanel = layout('warSportsResultPanel.ExportJson', [1240, 380], {
  board: image(620, 190, { outPic: 'jiesuanBack.png', size: [844, 460] }),
  moonlight: sprite(330, 190, { outPic: 'jieSuan/moonlit.png' }),
  flagImg: sprite(middle, 330, {}),
  tipsLabel: label(left, 204, { anchor: [0, 0.5], color: 0xf3ebdf, maxWidth: 520 }),
  tipsLabel1: caption(148),
  icon1: icon(148),
  scoreLabel: value(148),
  tipsLabel2: caption(110),
  icon2: icon(110),
  honorLabel: value(110),
  overTipsLabel: label(0, 110, { anchor: [0, 0.5], fontSize: 18, color: 0xf6dfa4 }),
  exitBtn: mainButton(middle, 44, { text: '退出' }),
  countDownLabel: label(middle, -6, { fontSize: 18, color: 0xf6dfa4 }),
})
