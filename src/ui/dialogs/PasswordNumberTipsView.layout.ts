import { image, label, layout } from '../layout/layout'

export const numberPasswordTips = layout('numberPasswordTips.ExportJson', [340, 124], {
  bg: image(170, 62, { frame: 'boardNew/ui_board58.png', size: [340, 124] }),
  tipLabel: label(170, 88, {
    fontSize: 18,
    color: 0xeacfb6,
    text: '设置密码后，购买时必须输入正确密码\n点击确定按钮，关闭界面',
  }),
  passwordBg: image(170, 36, { frame: 'boardNew/ui_board10.png', size: [300, 38] }),
  passwordLabel: label(170, 36, { fontSize: 20 }),
})
