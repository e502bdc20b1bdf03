import { button, layout, listView, sprite, title } from '../../ui/layout/layout'

export const settingMainPanel = layout('settingMainPanel.ExportJson', [892, 550], {
  bg: sprite(446, 275, { outPic: 'ui_panelBg1.png' }),
  titleLabel: title(446, 525, '设置'),
  closeBtn: button(858, 522, { frame: 'btnNew/ui_closeBtn.png' }),
  ListView_setting: listView(30, 31, { size: [196, 457], spacing: 8 }),
})
