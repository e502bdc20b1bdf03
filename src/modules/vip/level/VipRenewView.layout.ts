import { button, image, label, layout, sideButton, sprite, title } from '../../../ui/layout/layout'

/** y of a row, from the card with the shortest time at the bottom. */
const rowY = (slot: number) => 63 + 113.5 * (slot - 1)
const row = (slot: number) => image(280, rowY(slot), { frame: 'plate/row.png', size: [504, 94] })
const cardIcon = (slot: number) => sprite(76, rowY(slot), { scale: 0.75 })
const nameLabel = (slot: number) => label(121, rowY(slot) + 20, { anchor: [0, 0.5], fontSize: 22, maxWidth: 180 })
const priceBg = (slot: number) => image(366, rowY(slot), { frame: 'plate/price.png', size: [104, 36] })
const moneyIcon = (slot: number) => sprite(336, rowY(slot), { frame: 'iconNew/ui_moneyIcon0.png' })
const moneyLabel = (slot: number) => label(382, rowY(slot), { fontSize: 22, maxWidth: 66 })
const buyBtn = (slot: number) => sideButton(474, rowY(slot), { size: [100, 54], text: '购买' })

export const vipRenewView = layout('vipRenewView.ExportJson', [560, 400], {
  bg1_0: image(280, 200, { outPic: 'pay/ui_vip_panel1.png', size: [560, 400] }),
  titleLabel: title(280, 375, 'VIP续期'),
  closeBtn: button(532, 372, { frame: 'btnNew/ui_closeBtn.png' }),
  row1: row(1),
  row2: row(2),
  row3: row(3),
  cardIcon1: cardIcon(1),
  cardIcon2: cardIcon(2),
  cardIcon3: cardIcon(3),
  nameLabel1: nameLabel(1),
  nameLabel2: nameLabel(2),
  nameLabel3: nameLabel(3),
  priceBg1: priceBg(1),
  priceBg2: priceBg(2),
  priceBg3: priceBg(3),
  moneyIcon1: moneyIcon(1),
  moneyIcon2: moneyIcon(2),
  moneyIcon3: moneyIcon(3),
  moneyLabel1: moneyLabel(1),
  moneyLabel2: moneyLabel(2),
  moneyLabel3: moneyLabel(3),
  buyBtn1: buyBtn(1),
  buyBtn2: buyBtn(2),
  buyBtn3: buyBtn(3),
})
