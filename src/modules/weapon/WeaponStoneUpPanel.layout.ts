import { label, mainButton, node, popup, sprite } from '../../ui/layout/layout'

/** The present gem, the next one, and the price. */
export const weaponStoneUpPanel = popup('weaponStoneUpPanel.ExportJson', [514, 346], '升级宝石', {
  back0: sprite(137, 182, { outPic: 'weaponXilian0.png' }),
  back1: sprite(377, 182, { outPic: 'weaponXilian0.png' }),
  cell0: node(94, 183, {}),
  cell1: node(334, 183, {}),
  arrow: sprite(257, 226, { frame: 'plate/onward.png' }),
  txtValue0: label(137, 118, { fontSize: 20 }),
  txtValue1: label(377, 118, { fontSize: 20 }),
  txtCostTitle: label(42, 58, { anchor: [0, 0.5], fontSize: 20, color: 0x795547, text: '消耗' }),
  txtCost: label(95, 58, { anchor: [0, 0.5], fontSize: 24 }),
  money: sprite(180, 58, { anchor: [0, 0.5], frame: 'iconNew/ui_moneyIcon0.png' }),
  btnDo: mainButton(386, 58, { text: '升级' }),
})
