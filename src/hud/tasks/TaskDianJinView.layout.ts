import { button, image, label, layout, sprite, title } from '../../ui/layout/layout'

export const taskDianJinPanel = layout('taskDianJinPanel.ExportJson', [520, 400], {
  bg: image(260, 200, { size: [520, 400] }),
  titleLabel: title(260, 375, '点石成金'),
  closeBtn: button(492, 367, { frame: 'btnNew/ui_closeBtn.png' }),
  textLabel: label(260, 122, { text: '花费元宝，立即完成点金任务' }),
  buyBtn: button(260, 58, { frame: 'btnNew/ui_btn2_1.png', size: [188, 54] }),
  btnName1: label(60, 27, { in: 'buyBtn', fontSize: 24 }),
  moneyIcon: sprite(108, 27, { in: 'buyBtn', frame: 'iconNew/ui_moneyIcon0.png' }),
  numsLabel: label(126, 27, { in: 'buyBtn', anchor: [0, 0.5], fontSize: 24 }),
})
