import { image, label, layout, mainButton, sprite } from '../../ui/layout/layout'

const caption = (y: number) => label(402, y, { anchor: [1, 0.5], fontSize: 20, color: 0xf6dfa4 })
const icon = (y: number) => sprite(426, y, {})
const value = (y: number) => label(450, y, { anchor: [0, 0.5], color: 0xf3ebdf })
const limit = (y: number) => label(0, y, { anchor: [0, 0.5], fontSize: 18, color: 0xf6dfa4 })

/** A fight between two, with up to three gains. */
export const warCompetePanel = layout('warCompetePanel.ExportJson', [844, 420], {
  borad: image(422, 210, { outPic: 'jiesuanBack.png', size: [844, 420] }),
  flagImg: sprite(422, 350, {}),
  txtNote: label(422, 278, { color: 0xf3ebdf, mostWidth: 780 }),
  txt0: caption(222),
  icon0: icon(222),
  txtValue0: value(222),
  txt1: caption(178),
  icon1: icon(178),
  txtValue1: value(178),
  txtValue1Max: limit(178),
  txt2: caption(134),
  icon2: icon(134),
  txtValue2: value(134),
  txtValue2Max: limit(134),
  btn0: mainButton(422, 62),
})
