import { image, label, layout, sprite, tileContainer } from '../../../ui/layout/layout'

export const vipPayPanel = layout('vipPayPanel.ExportJson', [1200, 720], {
  itemLayer__1: tileContainer(113, 48, { size: [966, 534] }),
})

/** A product with its picture, amount, bonus and price. */
export const vipPayItemView = layout('vipPayItemView.ExportJson', [234, 262], {
  bg1: image(117, 131, { outPic: 'pay/ui_payItemBg.png', size: [234, 262] }),
  goodsImg: sprite(117, 172, {}),
  firstFlag: sprite(176, 238, { outPic: 'pay/ui_payFirstFlag.png', scale: 0.85 }),
  gotFlag: sprite(141, 201, { frame: 'flagNew/ui_hasGotFlag.png', visible: false }),
  liBaoTipLabel: label(117, 238, { fontSize: 18, color: 0x795547, text: '买一次，天天领', visible: false }),

  moneyLabel: label(105, 88, { fontSize: 24 }),
  moneyIcon: sprite(0, 88, {}),
  preMoneyLabel: label(88, 57, { anchor: [1, 0.5], fontSize: 18, color: 0x795547, text: '加送' }),
  addMoneyLabel: label(94, 57, { anchor: [0, 0.5], fontSize: 20, color: 0x1f8a2b }),
  addMoneyIcon: sprite(0, 57, { frame: 'iconNew/ui_moneyIcon0.png', scale: 0.8 }),
  noteLabel: label(32, 57, {
    anchor: [0, 0.5],
    fontSize: 20,
    color: 0xe62e2e,
    text: '(不计入充值活动)',
    visible: false,
  }),

  priceBg: image(117, 26, { frame: 'plate/price.png', size: [148, 36] }),
  priceLabel: label(117, 26, { fontSize: 24 }),
  canGetIcon: sprite(117, 156, { frame: 'number/iconTip_canAccept.png', scale: 1.2, visible: false }),
  redPoint: sprite(220, 248, { frame: 'flagNew/ui_flagImg1.png', visible: false }),
})
