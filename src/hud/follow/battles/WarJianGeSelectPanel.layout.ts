import { button, image, layout } from '../../../ui/layout/layout'

const look = { frame: 'btnNew/ui_btn2_1.png', size: [140, 44] as [number, number] }

export const warJianGeSelectPanel = layout('warJianGeSelectPanel.ExportJson', [172, 282], {
  bg: image(86, 141, { frame: 'plate/float.png', size: [172, 282] }),
  btn1: button(86, 37, { ...look, text: '第一层' }),
  btn2: button(86, 89, { ...look, text: '第二层' }),
  btn3: button(86, 141, { ...look, text: '第三层' }),
  btn4: button(86, 193, { ...look, text: '第四层' }),
  btn5: button(86, 245, { ...look, text: '第五层' }),
})
