import { image, label, mainButton, popup, secondButton, sprite } from '../../../ui/layout/layout'

const lineY = { exp: 238, coin: 194, left: 136 }
const title = (y: number, text: string) => label(196, y, { anchor: [1, 0.5], fontSize: 20, color: 0x795547, text })
const value = (y: number) => label(208, y, { anchor: [0, 0.5] })

/** The marks of a double reward stand behind the longer number. */
export const huSongResultPanel = popup('huSongResultPanel.ExportJson', [523, 402], '', {
  titleBg: sprite(261.5, 384, { outPic: 'jiesuan_back.png', scale: 0.66 }),
  titlePic: sprite(261.5, 388, { outPic: 'husong/huSongResultTitle.png' }),
  despWordPic: sprite(216, 302, { outPic: 'husong/huSongResultWord1.png' }),
  numView: sprite(322, 302, { scale: 0.8 }),
  gainBg: image(261.5, 216, { frame: 'plate/price.png', size: [430, 102] }),
  expTitle: title(lineY.exp, '经验'),
  expCountLabel: value(lineY.exp),
  Image_Double_0: sprite(0, lineY.exp, { anchor: [0, 0.5] }),
  coinTitle: title(lineY.coin, '铜币'),
  coinCountLabel: value(lineY.coin),
  Image_Double_1: sprite(0, lineY.coin, { anchor: [0, 0.5] }),
  Label_9: label(256, lineY.left, { anchor: [1, 0.5], text: '今日还有' }),
  leftCountLabel: label(262, lineY.left, { anchor: [0, 0.5] }),
  noTimesLabel: label(261.5, lineY.left, { text: '今日护送次数已用完' }),
  cancelBtn: secondButton(152, 58, { text: '离开' }),
  sureBtn: mainButton(371, 58, { text: '继续护送' }),
})
