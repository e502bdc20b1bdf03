import { button, image, layout, listView, sprite } from '../../ui/layout/layout'

/** Three manuals side by side, and arrows to the others. */
export const juexueMainView = layout('juexueMainView.ExportJson', [1200, 720], {
  juexueTitleImg: sprite(600, 678, {}),
  juexueImg1: sprite(588, 56, {}),
  listView__1: listView(214.5, 44, { size: [747, 587], direction: 'horizontal', spacing: 3 }),
  leftArrowBtn: button(155, 345, { frame: 'iconNew/ui_arrowIcon2.png' }),
  rightArrowBtn: button(1021, 345, { frame: 'iconNew/ui_arrowIcon3.png' }),
})

/** Somebody who studies the manual. */
export const juexueItem = layout('juexueItem.ExportJson', [247, 587], {
  manBgImg: sprite(123.5, 293.5, {}),
  manImg: sprite(123.5, 272, { scale: 1.15 }),
  band: image(123.5, 84, { frame: 'barNew/ui_bar26.png', size: [243, 48] }),
  nameImg: sprite(123.5, 84, {}),
  selectIcon: image(123.5, 293.5, { frame: 'plate/around.png', size: [247, 587], visible: false }),
  redDotImg: sprite(229, 569, { frame: 'flagNew/ui_flagImg1.png', visible: false }),
})
