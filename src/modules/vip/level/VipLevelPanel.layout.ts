import {
  image,
  label,
  layout,
  loadingBar,
  mainButton,
  node,
  sideButton,
  sprite,
  tileContainer,
} from '../../../ui/layout/layout'

const own = { in: 'Panel_1' }

/** The player's VIP level and remaining time at the top, the benefits of each level below. */
export const vipLevelPanel = layout('vipLevelPanel.ExportJson', [1200, 720], {
  Panel_1: node(113, 452, { size: [966, 130] }),
  Image_bg: image(483, 65, { ...own, outPic: 'pay/ui_vip_level_bg.png', size: [966, 130] }),
  levelCaption: label(102, 100, { ...own, fontSize: 18, color: 0xf6dfa4, text: '当前等级' }),
  vipLevelLabel: label(102, 55, { ...own, fontSize: 46, color: 0xf6dfa4, shadow: true }),
  barBg: image(204, 65, { ...own, anchor: [0, 0.5], frame: 'barNew/ui_expBack0.png', size: [668, 19] }),
  expBar: loadingBar(204, 65, {
    ...own,
    anchor: [0, 0.5],
    frame: 'barNew/ui_expBack1.png',
    size: [668, 18],
    percent: 0,
  }),
  expLabel: label(539, 65, { ...own, fontSize: 18, color: 0xf3ebdf }),

  listView: tileContainer(113, 48, { size: [150, 388], spacing: 8 }),

  vipImage: sprite(441, 242, { outPic: 'pay/ui_vip_level_1.png' }),
  Image_vip: node(460, 218, {}),
  titleImage: node(441, 144, { scale: 1.4 }),
  Image_preDes: sprite(431, 94, { anchor: [1, 0.5], frame: 'boardNew/ui_battlePower0.png' }),
  vipDesLabel: label(443, 94, { anchor: [0, 0.5], fontSize: 26, color: 0xf6dfa4, shadow: true }),

  Image_Background: image(849, 242, { outPic: 'pay/ui_vip_bg.png', size: [460, 388] }),
  heading: label(849, 410, { fontSize: 22, color: 0x64312c, text: '等级特权' }),
  Image_line: sprite(849, 386, { outPic: 'pay/ui_vip_light.png' }),
  itemLayer: node(636, 128, {}),
  chargeBtn: sideButton(806, 91, { text: '充值' }),
  renewBtn: mainButton(974, 91, { text: '续期' }),
})

export const vipLevelItemView = layout('vipLevelItemView.ExportJson', [150, 48], {
  Image_3: image(75, 24, { frame: 'btnNew/ui_btn71.png' }),
  Label_19: label(75, 24, { fontSize: 22 }),
})
