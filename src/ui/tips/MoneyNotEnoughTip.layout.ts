import { image, label, layout, mainButton, secondButton, sprite } from '../layout/layout'

export const moneyNotEnoughTip = layout('moneyNotEnoughTip.ExportJson', [523, 300], {
  bg: image(261.5, 150, { frame: 'boardNew/ui_board1.png', size: [523, 300] }),
  titleLabel: label(261, 275, { fontSize: 24, text: '元宝不足' }),
  moneyIcon: sprite(112, 172, { frame: 'iconNew/ui_moneyIcon0.png', scale: 1.4 }),
  textLabel: label(292, 172, { fontSize: 24, text: '您的元宝不足，是否充值？' }),
  line: image(261, 102, { frame: 'boardNew/ui_board53.png', size: [430, 4] }),
  rechargeBtn: mainButton(371, 58, { text: '充值' }),
  cancelBtn: secondButton(152, 58, { text: '取消' }),
})
