import { image, label, layout, mainButton, node } from '../../ui/layout/layout'

/** A kind of pill: how many were eaten, their effect, and how many the player has. */
export const spiritSordNeidanItem = layout('spiritSordNeidanItem.ExportJson', [700, 104], {
  bgImg: image(350, 52, { frame: 'plate/row.png', size: [700, 98] }),
  cellImg: node(9, 9, {}),
  barNode: node(119, 70, {}),
  propertyNode: node(119, 30, {}),
  myCountLabel: label(480, 70, { anchor: [1, 0.5], fontSize: 20 }),
  needCountLabel: label(482, 70, { anchor: [0, 0.5], fontSize: 20, text: '/1' }),
  optionBtn: mainButton(604, 52, { text: '使用' }),
})
