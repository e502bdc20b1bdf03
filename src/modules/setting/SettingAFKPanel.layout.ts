import { label, layout, mainButton, scrollView } from '../../ui/layout/layout'

export const settingAFKPanel = layout('settingAFKPanel.ExportJson', [892, 550], {
  localScrollView: scrollView(242, 102, { size: [620, 386] }),
  timeTitle: label(242, 58, { anchor: [0, 0.5], text: '剩余离线挂机时间：', fontSize: 20, color: 0x795547 }),
  AFKTime: label(422, 58, { anchor: [0, 0.5], fontSize: 20 }),
  addAFKTimeBtn: mainButton(776, 58, { text: '增加时间' }),
})
