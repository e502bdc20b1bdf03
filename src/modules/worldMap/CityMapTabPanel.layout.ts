import { button, image, layout, listView, sprite } from '../../ui/layout/layout'

/** The picture is centered in its frame, or on the page if there is no list. */
export const cityMapTabPanel = layout('cityMapTabPanel.ExportJson', [1200, 720], {
  ground: image(469.5, 337.5, { frame: 'plate/well.png', size: [747, 603] }),
  mapImg: sprite(469.5, 337.5, {}),
  listView: listView(859, 106, { size: [221, 533], spacing: 6 }),
  goBtn: button(969.5, 63, { frame: 'btnNew/ui_btn2_1.png', size: [221, 54], text: '前往', fontSize: 24 }),
})
