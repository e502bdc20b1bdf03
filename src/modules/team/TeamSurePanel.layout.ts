import { image, label, layout, mainButton, node, popup, secondButton, sprite } from '../../ui/layout/layout'

const white = 0xf3ebdf

export const teamSurePanel = popup('teamSurePanel.ExportJson', [880, 550], '进入副本', {
  aimLabel: label(440, 470, { color: 0x64312c, maxWidth: 760 }),
  bgImg3: image(440, 290, { outPic: 'teamSureBG.png', size: [760, 300] }),
  slot0: node(90, 100, {}),
  slot1: node(330, 100, {}),
  slot2: node(570, 100, {}),
  rejectBtn: secondButton(331, 58, { text: '拒绝' }),
  agreeBtn: mainButton(549, 58, { text: '同意(30)' }),
})

export const teamSureItem = layout('teamSureItem.ExportJson', [220, 320], {
  headIcon: sprite(110, 224, {}),
  captainIcon: sprite(110, 288, { frame: 'barNew/ui_bar25.png', visible: false }),
  captainText: label(38, 11, { in: 'captainIcon', fontSize: 18, color: 0xf6dfa4, text: '队长' }),
  selfIcon: sprite(110, 288, { frame: 'barNew/ui_bar25.png', visible: false }),
  selfText: label(38, 11, { in: 'selfIcon', fontSize: 18, color: white, text: '自己' }),
  levelBg: sprite(110, 170, { frame: 'barNew/ui_bar25.png', visible: false }),
  levelLabel: label(38, 11, { in: 'levelBg', fontSize: 18, color: white }),
  touxianImg: sprite(110, 130, {}),
  nameLabel: label(110, 92, { maxWidth: 200 }),
})
