import { label, layout, mainButton, secondButton, sprite } from '../../../ui/layout/layout'

/** On the dark screen: the rewards, and below them the price of another sweep. */
export const copySweepSuccessPanel = layout('copySweepSuccessPanel.ExportJson', [1200, 560], {
  bg0: sprite(600, 318, { outPic: 'commonAwardPanel/awardBack.png' }),
  bg1: sprite(600, 418, { outPic: 'commonAwardPanel/award1.png' }),
  bg2: sprite(600, 514, { outPic: 'sweepSuccessBg.png' }),
  ticketIcon: sprite(616, 244, { frame: 'iconNew/ui_icon_sweep.png' }),
  ticketCount: label(634, 244, { anchor: [0, 0.5], fontSize: 20, color: 0xe9cfb5 }),
  btnOK: secondButton(491, 120, { text: '确定' }),
  btnDo: mainButton(709, 120, { text: '再次扫荡' }),
})
