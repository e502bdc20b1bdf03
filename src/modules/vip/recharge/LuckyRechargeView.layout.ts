import { button, image, label, layout, node, sprite } from '../../../ui/layout/layout'

/** A weapon of the own career, with a button to the first recharge. */
export const actLuckyRechargeView = layout('actLuckyRechargeView.ExportJson', [480, 300], {
  bg: sprite(240, 150, { outPic: 'firstCharge/actLuckyRechargeViewBg.png' }),
  ringPos: node(0, 0, { scale: 0.88 }),
  weaponPos: node(0, 0, { scale: 0.56, depth: 5 }),
  battlePowerNode: node(73, 53, { scale: 0.74, depth: 6 }),

  band: image(344, 214, { frame: 'barNew/ui_bar26.png', size: [220, 44] }),
  titleLabel: label(344, 214, { fontSize: 26, color: 0xf6dfa4, shadow: true, text: '首充送神兵' }),
  okBtn: button(344, 120, {
    outPic: 'firstCharge/firstChargeBtn.png',
    size: [210, 70],
    text: '前往充值',
    fontSize: 26,
  }),
  closeBtn: button(452, 272, { frame: 'btnNew/ui_closeBtn.png' }),
})
