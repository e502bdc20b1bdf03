import {
  button,
  image,
  type Layout,
  label,
  layout,
  listView,
  mainButton,
  node,
  sideButton,
  sprite,
  tileContainer,
} from '../../ui/layout/layout'

/** Looks on the left, the selected one in the middle, its attributes and price on the right. */
const nodes = {
  listView: tileContainer(96, 36, { size: [240, 603], spacing: 6 }),

  bgImg0: image(584, 337.5, { outPic: 'ui_sceneryBg1.png', size: [464, 603] }),
  nameBand: image(584, 609, { frame: 'barNew/ui_bar26.png', size: [400, 44] }),
  partnerNode: node(584, 193, {}),

  /** All details of the selected look. */
  lookNode: node(0, 0, {}),
  stageIcon: sprite(473, 609, { in: 'lookNode' }),
  nameImg: sprite(584, 609, { in: 'lookNode' }),
  noActiveImg: sprite(584, 552, { in: 'lookNode', outPic: 'noActiveFlag.png' }),
  battlePowerNode: node(469, 106, { in: 'lookNode' }),
  huanhuaBtn: button(744, 152, { in: 'lookNode', frame: 'btnNew/ui_btn7_1.png' }),
  sheet: image(956, 337.5, { in: 'lookNode', frame: 'plate/sheet.png', size: [248, 603] }),
  txtLabel3: label(956, 609, { in: 'lookNode', text: '基础属性', color: 0x64312c }),
  line0: image(956, 584, { in: 'lookNode', frame: 'boardNew/ui_board53.png', size: [216, 4] }),
  propertysListView: listView(856, 272, { in: 'lookNode', size: [200, 296], spacing: 11 }),
  line1: image(956, 262, { in: 'lookNode', frame: 'boardNew/ui_board53.png', size: [216, 4] }),
  costLabel: label(956, 240, { in: 'lookNode', fontSize: 20, color: 0x795547 }),
  cellImg: image(899, 170, { in: 'lookNode', frame: 'cellNew/ui_cellImg1.png' }),
  txtLabel4: label(952, 170, { in: 'lookNode', anchor: [0, 0.5], fontSize: 18, maxWidth: 112 }),
  noCreateTips: label(956, 170, { in: 'lookNode', fontSize: 20, box: [208, 0] }),
  activeBtn: mainButton(956, 78, { in: 'lookNode' }),
}

type Name =
  | `${'horse' | 'partner' | 'cloak' | 'sword'}HuanhuaPanel.ExportJson`
  | 'shenbingHuanHuaPanel.ExportJson'
  | 'roleFashionPanel.ExportJson'
  | 'roleGarniturePanel.ExportJson'
export type HuanhuaLayout = Layout<typeof nodes, Name>
const page = (name: Name, own: Partial<typeof nodes> = {}): HuanhuaLayout =>
  layout(name, [1200, 720], { ...nodes, ...own })
/** Leaves room for the closet button above the list. */
const closetPage = {
  listView: tileContainer(96, 36, { size: [240, 543], spacing: 6 }),
  huanhuaBtn: sideButton(730, 156, { in: 'lookNode', text: '穿戴' }),
}

export const horseHuanhuaPanel = page('horseHuanhuaPanel.ExportJson')
export const partnerHuanhuaPanel = page('partnerHuanhuaPanel.ExportJson')
export const cloakHuanhuaPanel = page('cloakHuanhuaPanel.ExportJson')
export const swordHuanhuaPanel = page('swordHuanhuaPanel.ExportJson')
export const roleFashionPanel = page('roleFashionPanel.ExportJson', {
  ...closetPage,
  // The origin of a role is at its head.
  partnerNode: node(584, 490, {}),
})
export const roleGarniturePanel = page('roleGarniturePanel.ExportJson', closetPage)
export const shenbingHuanHuaPanel = page('shenbingHuanHuaPanel.ExportJson')

export const partnerHuanhuaItem = layout('partnerHuanhuaItem.ExportJson', [240, 107], {
  bgImg: image(120, 53.5, { frame: 'plate/row.png', size: [240, 107] }),
  selectIcon: image(120, 53.5, { frame: 'plate/chosen.png', size: [240, 107], visible: false }),
  cellImg: image(52, 53.5, { frame: 'cellNew/ui_cellImg1.png' }),
  partnerName: label(104, 74, { anchor: [0, 0.5], maxWidth: 118 }),
  tipLabel: label(104, 33, { anchor: [0, 0.5], fontSize: 20, maxWidth: 128 }),
  selectPartner: sprite(52, 20, { frame: 'flagNew/ui_clothingFlag.png', scale: 0.8, depth: 99, visible: false }),
  huanTester: sprite(226, 93, { frame: 'flagNew/ui_flagImg1.png', depth: 99, visible: false }),
})
