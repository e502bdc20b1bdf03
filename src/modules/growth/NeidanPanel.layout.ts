import { image, layout, node, popup, sideButton, tileContainer } from '../../ui/layout/layout'

const list = { scrollView__1: tileContainer(37, 40, { size: [806, 440] }) }
export const horseNeidanPanel = popup('horseNeidanPanel.ExportJson', [880, 550], '坐骑内丹', list)
export const partnerNeidanPanel = popup('partnerNeidanPanel.ExportJson', [880, 550], '伙伴内丹', list)

/** A kind of pill: how many were eaten, and their effect. */
export const neidanItem = layout('neidanItem.ExportJson', [806, 104], {
  bgImg1: image(403, 52, { frame: 'plate/row.png', size: [806, 98] }),
  cellImg: node(9, 9, {}),
  barNode: node(119, 70, {}),
  propertyNode: node(119, 24, {}),
  optionBtn: sideButton(712, 52, { text: '使用' }),
})
