import { image, label, layout, mainButton, node, sprite } from '../../ui/layout/layout'

/** The player's new figure and title. */
export const transferSuccessPanel = layout('transferSuccessPanel.ExportJson', [1200, 720], {
  result: node(0, 0, { visible: false }),
  bg: sprite(599, 377, { in: 'result', outPic: 'transferName/transferSuccessBg.png' }),
  nameBg: sprite(828, 484, { in: 'result', outPic: 'transferName/transferNameBg.png' }),
  namePic: sprite(833, 493, { in: 'result' }),
  figurePos: node(608, 484, { in: 'result' }),
  tipsBg: image(599, 150, { in: 'result', frame: 'barNew/ui_bar26.png', size: [600, 44] }),
  tipsLabel: label(599, 150, { in: 'result', fontSize: 24, color: 0xf3ebdf, shadow: true }),
  okBtn: mainButton(599, 92, { in: 'result', text: '确定' }),
})
