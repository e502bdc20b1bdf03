import {
  button,
  image,
  label,
  layout,
  listView,
  mainButton,
  node,
  sideButton,
  sprite,
  tileContainer,
} from '../../../ui/layout/layout'

const content = { in: 'contentPanel' }
/** A label on the picture to the left. */
const note = (x: number, y: number, options: Parameters<typeof label>[2] = {}) =>
  label(x, y, { ...content, anchor: [0, 0.5], fontSize: 20, color: 0xf3ebdf, shadow: true, ...options })

/**
 * Used by both investments: a picture with the player's money on the left, the awards on the right, and the button to
 * invest below.
 */
const frame = (picture: string) => ({
  contentPanel: node(0, 0, { size: [1200, 720] }),
  Bg0: sprite(349.5, 315, { ...content, outPic: `pay/${picture}Bg0.png` }),
  helpPos: node(560, 368, content),
  purse: image(349.5, 84, { ...content, frame: 'plate/dusk.png', size: [467, 66] }),
  ybIcon: sprite(155, 84, { ...content, frame: 'iconNew/ui_moneyIcon0.png' }),
  Label_yb: note(181, 84),
  bybIcon: sprite(295, 84, { ...content, frame: 'iconNew/ui_moneyIcon1.png' }),
  Label_byb: note(321, 84),

  ListView: tileContainer(602, 148, { ...content, size: [477, 434], spacing: 6 }),
  Bg1: sprite(840.5, 90, { ...content, outPic: `pay/${picture}Bg1.png` }),
  Button_3: mainButton(974, 90, { ...content, text: '投资' }),
})

export const openYBInvestPanel = layout('openYBInvestPanel.ExportJson', [1200, 720], {
  ...frame('ybInvest'),
  selectCaption: note(137, 268, { color: 0xf6dfa4, text: '选择投资档次' }),
  Label_invested: note(137, 212),
  Label_toInvest: label(626, 90, { ...content, anchor: [0, 0.5], fontSize: 20, maxWidth: 246 }),
  Panel_layer: node(113, 48, { ...content, size: [966, 534], visible: false }),
})

export const openMonthInvestPanel = layout('openMonthInvestPanel.ExportJson', [1200, 720], {
  ...frame('monthInvest'),
  priceIcon: sprite(648, 90, { ...content, frame: 'iconNew/ui_moneyIcon0.png' }),
  priceLabel: label(674, 90, { ...content, anchor: [0, 0.5], fontSize: 24 }),
})

/** An amount of bound ingots, its condition, and the amount that a larger plan would pay. */
export const openYBInvestItemView = layout('openYBInvestItemView.ExportJson', [477, 108], {
  bg: image(238.5, 54, { frame: 'plate/row.png', size: [477, 108] }),
  Cell: node(11, 11, {}),
  Image_money1: sprite(142, 36, { frame: 'iconNew/ui_moneyIcon1.png', scale: 0.8 }),
  Label_money1: label(160, 36, { anchor: [0, 0.5], fontSize: 20, maxWidth: 58 }),
  Image_to: sprite(232, 36, { frame: 'flagNew/ui_arrowIcon2.png', scale: 0.8, visible: false }),
  Image_money2: sprite(258, 36, { frame: 'iconNew/ui_moneyIcon1.png', scale: 0.8, visible: false }),
  Label_money2: label(276, 36, { anchor: [0, 0.5], fontSize: 20, color: 0x1f8a2b, maxWidth: 58, visible: false }),
  Label_got: label(214, 36, { anchor: [0, 0.5], fontSize: 18, color: 0x795547 }),
  Button_get: sideButton(398, 38, { size: [120, 50], text: '领取' }),
  Image_state: sprite(398, 38, {}),
})

/** The list opens below this field. */
export const openYBInvestSelectView = layout('openYBInvestSelectView.ExportJson', [122, 42], {
  Button_more: button(61, 21, { frame: 'boardNew/ui_board10.png', size: [122, 42] }),
  Label_value: label(50, 21, { fontSize: 20, maxWidth: 84 }),
  arrow: sprite(104, 21, { frame: 'flagNew/ui_arrowIcon2.png', rotation: 90, scale: 0.8 }),
  Image_bg2: image(61, -2, { anchor: [0.5, 1], frame: 'boardNew/ui_board10.png', size: [122, 42], visible: false }),
  ListView_option: listView(3, -5, { anchor: [0, 1], size: [116, 42], visible: false }),
})
export const openYBInvestOptionView = layout('openYBInvestOptionView.ExportJson', [116, 42], {
  Image_bg: image(58, 21, { frame: 'plate/foot.png', size: [112, 38] }),
  Image_money: sprite(22, 21, { frame: 'iconNew/ui_moneyIcon0.png', scale: 0.7 }),
  Label_money: label(40, 21, { anchor: [0, 0.5], fontSize: 20, maxWidth: 70 }),
})
