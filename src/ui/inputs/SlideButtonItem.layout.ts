import { image, layout, sprite } from '../layout/layout'

export const slideBtnItem = layout('slideBtnItem.ExportJson', [92, 40], {
  slidebtn: image(46, 20, { frame: 'btnNew/ui_slide_btn_bg_1.png' }),
  btnImg: sprite(23, 20, { frame: 'btnNew/ui_btn59.png', scale: 0.8 }),
})
