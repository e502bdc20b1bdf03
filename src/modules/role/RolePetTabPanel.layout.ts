import { button, image, label, layout, listView, mainButton, node, secondButton, sprite } from '../../ui/layout/layout'

const STEP = 248

/** The four pets next to each other, and below them the details of the selected one. */
export const rolePetTabPanel = layout('rolePetTabPanel.ExportJson', [1200, 720], {
  point_0: node(96, 259, {}),
  point_1: node(96 + STEP, 259, {}),
  point_2: node(96 + 2 * STEP, 259, {}),
  point_3: node(96 + 3 * STEP, 259, {}),

  sheet: image(588, 139.5, { frame: 'plate/sheet.png', size: [984, 207] }),
  img_7: sprite(159, 190, {}),
  label_2: label(216, 210, { anchor: [0, 0.5], color: 0x64312c }),
  label_3: label(216, 174, { anchor: [0, 0.5], fontSize: 20, color: 0x795547 }),
  label_4: label(420, 174, { anchor: [0, 0.5], fontSize: 20, color: 0x795547 }),
  label_5: label(120, 136, { anchor: [0, 1], align: 'left', valign: 'top', box: [470, 0], fontSize: 20 }),
  propertysListView: listView(625, 49, { size: [237, 180], spacing: 16 }),
  goToBuyBtn: button(1006, 206, { frame: 'sceneIconNew/ui_btn_goToBuy.png' }),
  btn_0: secondButton(974, 139, { text: '出战' }),
  btn_1: mainButton(974, 77),
})

/** A pet in its landscape. */
export const rolePetTabPanelItem = layout('rolePetTabPanelItem.ExportJson', [240, 380], {
  img_1: image(120, 190, { outPic: 'petOutPic/petPanelBg.png', size: [240, 380] }),
  point0: node(120, 40, { depth: 11 }),
  img_3: sprite(31, 300, { depth: 12 }),
  img_2: sprite(202, 352, { depth: 12, frame: 'flagNew/ui_petPlayFlag.png', visible: false }),
  band: image(120, 32, { depth: 12, frame: 'barNew/ui_bar26.png', size: [236, 40] }),
  img_0: image(120, 190, { depth: 13, frame: 'plate/around.png', size: [248, 388], visible: false }),
})
