import { button, layout } from '../../ui/layout/layout'

export const settingTabItemView = layout('settingTabItemView.ExportJson', [196, 56], {
  btn: button(98, 28, { frame: 'boardNew/ui_board42.png', size: [196, 56], fontSize: 22 }),
})
