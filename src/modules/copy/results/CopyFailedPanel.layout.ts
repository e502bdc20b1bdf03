import { image, label, layout, mainButton, secondButton, sprite } from '../../../ui/layout/layout'

export const copyFailedPanel = layout('copyFailedPanel.ExportJson', [560, 300], {
  borad: image(280, 150, { outPic: 'jiesuanBack.png', size: [560, 300] }),
  flagImg: sprite(280, 236, { outPic: 'jieSuan/failed.png' }),
  txtNote: label(280, 146, { color: 0xf3ebdf, text: '胜败乃常事，提升战力后再来挑战吧！' }),
  btn1: secondButton(171, 62),
  btn0: mainButton(389, 62, { text: '再来一次' }),
})
