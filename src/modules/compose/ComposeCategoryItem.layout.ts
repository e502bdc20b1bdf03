import { image, label, layout, sprite } from '../../ui/layout/layout'

// Includes the gap, because the lists place rows without one.

export const composeListItem2 = layout('composeListItem2.ExportJson', [246, 82], {
  board: image(123, 41, { frame: 'btnNew/ui_btn2_2.png', size: [246, 76] }),
  nameLabel: label(123, 41, {}),
  selectImg: sprite(214, 41, { frame: 'flagNew/ui_arrowIcon3.png', rotation: 180 }),
})

export const composeListItem1 = layout('composeListItem1.ExportJson', [246, 82], {
  bg: image(123, 41, { frame: 'boardNew/ui_board102.png', size: [246, 76] }),
  nameLabel: label(123, 41, {}),
})
