import { image, label, layout, mainButton, sprite } from '../../ui/layout/layout'

export const settingZhiZunServicePanel = layout('settingZhiZunServicePanel.ExportJson', [892, 550], {
  bg: sprite(552, 295, { outPic: 'settingZhiZunBg.jpg' }),
  heading: image(552, 440, { frame: 'barNew/ui_bar26.png', size: [400, 44] }),
  text2: label(552, 440, { text: '添加QQ马上享受专属服务', fontSize: 22, color: 0xf6dfa4, shadow: true }),
  band: image(552, 280, { frame: 'barNew/ui_bar26.png', size: [400, 44] }),
  text1: label(552, 280, { fontSize: 26, color: 0xf3ebdf, shadow: true }),
  Image_cover: sprite(552, 280, { frame: 'iconNew/ui_lockIcon.png' }),
  text3: label(242, 58, { anchor: [0, 0.5], fontSize: 20 }),
  btn1: mainButton(776, 58, { text: '充值' }),
})
