import { button, image, layout, listView, sprite } from '../../ui/layout/layout'

/** Three manuals next to each other, with arrows to the others. */
export const juexueMainView = layout('juexueMainView.ExportJson', [1200, 720], {
  juexueTitleImg: sprite(600, 678, { outPic: 'juexue/ui_juexueTitle.png' }),
  juexueImg1: sprite(588, 213, { outPic: 'juexue/ui_juexueLine.png', scale: [1.9, 1] }),
  listView__1: listView(214.5, 80, { size: [747, 452], direction: 'horizontal', spacing: 3 }),
  leftArrowBtn: button(155, 309, { frame: 'iconNew/ui_arrowIcon2.png' }),
  rightArrowBtn: button(1021, 309, { frame: 'iconNew/ui_arrowIcon3.png' }),
})

/** A manual, pictured by a person who studies it. */
export const juexueItem = layout('juexueItem.ExportJson', [247, 452], {
  manBgImg: sprite(123.5, 226, { outPic: 'juexue/ui_juexue1.png' }),
  manImg: sprite(123.5, 246, { scale: 1.15 }),
  band: image(123.5, 42, { frame: 'barNew/ui_bar26.png', size: [243, 48] }),
  nameImg: sprite(123.5, 42, {}),
  selectIcon: image(123.5, 226, { frame: 'plate/around.png', size: [247, 452], visible: false }),
  redDotImg: sprite(233, 438, { frame: 'flagNew/ui_flagImg1.png', visible: false }),
})
