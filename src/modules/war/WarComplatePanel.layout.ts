import { image, label, layout, mainButton, sprite } from '../../ui/layout/layout'

/** x of the middle between the moonlight and the right edge. */
const middle = 548
const caption = (y: number) => label(middle - 20, y, { anchor: [1, 0.5], fontSize: 20, color: 0xf6dfa4 })
const icon = (y: number) => sprite(middle + 4, y, {})
const value = (y: number) => label(middle + 28, y, { anchor: [0, 0.5], color: 0xf3ebdf })
const limit = (y: number) => label(0, y, { anchor: [0, 0.5], fontSize: 18, color: 0xf6dfa4 })

/** The result of a duel, with up to three gains. The background is higher than the window. */
export const warCompetePanel = layout('warCompetePanel.ExportJson', [844, 420], {
  borad: image(422, 210, { outPic: 'jiesuanBack.png', size: [844, 460] }),
  moonlight: sprite(132, 210, { outPic: 'jieSuan/moonlit.png' }),
  flagImg: sprite(middle, 366, {}),
  txtNote: label(middle, 284, { color: 0xf3ebdf, maxWidth: 540 }),
  txt0: caption(228),
  icon0: icon(228),
  txtValue0: value(228),
  txt1: caption(184),
  icon1: icon(184),
  txtValue1: value(184),
  txtValue1Max: limit(184),
  txt2: caption(140),
  icon2: icon(140),
  txtValue2: value(140),
  txtValue2Max: limit(140),
  btn0: mainButton(middle, 54),
})
