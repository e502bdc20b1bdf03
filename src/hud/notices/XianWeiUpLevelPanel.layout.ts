import { image, label, layout, mainButton, sprite } from '../../ui/layout/layout'

export const xianWeiUpLevelView = layout('xianWeiUpLevelView.ExportJson', [514, 346], {
  broad: image(257, 173, { frame: 'boardNew/ui_board1.png', size: [514, 346] }),
  tittleBg: sprite(257, 321, { outPic: 'xianWeiUpLevelBg.png', scale: 0.7 }),
  xianWeiIcon: sprite(257, 212, { frame: 'iconNew/ui_moneyIcon3.png', scale: 2 }),
  tittleLabel: label(257, 128, { fontSize: 20, box: [430, 0], align: 'center' }),
  OKBtn_Copy0: mainButton(257, 58),
})
