import { button, layout, sprite } from '../../../ui/layout/layout'

export const vipExperiencePanel = layout('vipExperiencePanel.ExportJson', [600, 420], {
  Image_bg: sprite(300, 210, { outPic: 'pay/vipExperienceBg.png' }),
  btn: button(300, 62, { frame: 'btnNew/ui_btn2_1.png', size: [200, 60] }),
  Image_5: sprite(300, 62, {}),
  closeBtn: button(572, 392, { frame: 'btnNew/ui_closeBtn.png' }),
})
