import { checkBox, image, label, layout, mainButton, node, sideButton } from '../../ui/layout/layout'

export const settingBasicPanel = layout('settingBasicPanel.ExportJson', [892, 550], {
  sheet: image(552, 295, { frame: 'plate/sheet.png', size: [620, 386] }),
  checkBox_1: checkBox(266, 426, { text: '屏蔽其他玩家' }),
  checkBox_2: checkBox(466, 426, { text: '屏蔽称号' }),
  checkBox_3: checkBox(666, 426, { text: '屏蔽特效' }),
  checkBox_4: checkBox(266, 364, { text: '屏蔽震屏' }),
  checkBox_5: checkBox(466, 364, { text: '屏蔽怪物' }),
  checkBox_6: checkBox(666, 364, { text: '静音' }),
  line: image(552, 302, { frame: 'boardNew/ui_board53.png', size: [572, 4] }),
  musicTitle: label(266, 238, { anchor: [0, 0.5], text: '音乐' }),
  musicPos: node(360, 238, {}),
  soundTitle: label(266, 166, { anchor: [0, 0.5], text: '音效' }),
  soundPos: node(360, 166, {}),
  changeAccountBtn: sideButton(608, 58, { text: '切换账号' }),
  okBtn: mainButton(776, 58, { text: '确定' }),
})
