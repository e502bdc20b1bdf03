import { button, checkBox, image, type Layout, label, layout, mainButton, node, sprite } from '../../ui/layout/layout'

const CELL_PICTURE = 'cellNew/ui_cellImg1.png'
const onScene = { color: 0xf3ebdf, shadow: true } as const

const columns = [155, 527] as const
const slot = (kind: string, i: number) =>
  image(columns[i < 3 ? 0 : 1], 510 - (i % 3) * 150, { frame: `plate/${kind}Slot${i}.png` })
const badge = (i: number) =>
  image(columns[i < 3 ? 0 : 1], 453 - (i % 3) * 150, { frame: 'boardNew/ui_grayBoard.png', size: [104, 25] })
const badgeText = (i: number) => label(52, 12, { in: `cellNameBgr${i}`, fontSize: 18, ...onScene })

const need = (i: number) => image(841 + (i - 1) * 124, 262, { frame: CELL_PICTURE })
const lock = (i: number) => sprite(43, 43, { in: `needItemBg${i}`, frame: 'iconNew/ui_lockBigIcon.png', depth: 1 })
const needText = (i: number) => label(43, -17, { in: `needItemBg${i}`, fontSize: 20 })
const minus = (i: number) =>
  sprite(80, 80, { in: `needItemBg${i}`, frame: 'btnNew/ui_closeBtn.png', scale: 0.5, depth: 2 })

/** The worn pieces around the selected one; on the right the materials. */
const nodes = (kind: 'horse' | 'partner') => ({
  bgImg1: sprite(341, 337.5, { outPic: 'ui_strengthenBg1.png' }),
  nameBand: image(341, 609, { frame: 'barNew/ui_bar26.png', size: [400, 44] }),
  equipName: label(341, 609, { ...onScene, maxWidth: 280 }),
  equipImg: image(341, 425, { frame: CELL_PICTURE, scale: 1.4 }),
  expNode: node(274, 330, {}),
  bgImg2: image(341, 262, { frame: 'barNew/ui_bar26.png', size: [262, 76] }),
  propertyLabel1: label(131, 54, { in: 'bgImg2', fontSize: 20, ...onScene }),
  propertyLabel2: label(131, 22, { in: 'bgImg2', fontSize: 20, ...onScene }),
  tipsNode: node(549, 74, {}),
  cellImg0: slot(kind, 0),
  cellImg1: slot(kind, 1),
  cellImg2: slot(kind, 2),
  cellImg3: slot(kind, 3),
  cellImg4: slot(kind, 4),
  cellImg5: slot(kind, 5),
  cellNameBgr0: badge(0),
  cellNameBgr1: badge(1),
  cellNameBgr2: badge(2),
  cellNameBgr3: badge(3),
  cellNameBgr4: badge(4),
  cellNameBgr5: badge(5),
  equipStageName0: badgeText(0),
  equipStageName1: badgeText(1),
  equipStageName2: badgeText(2),
  equipStageName3: badgeText(3),
  equipStageName4: badgeText(4),
  equipStageName5: badgeText(5),

  bgImg5: sprite(841, 337.5, { outPic: 'ui_rightPanelBg.png' }),
  listViewNode: node(660, 274, {}),
  bgImg4: image(841, 269, { frame: 'boardNew/ui_board53.png', size: [430, 4] }),
  checkBox0: checkBox(650, 236, { text: '多余装备', fontSize: 20 }),
  checkBox1: checkBox(850, 236, { text: '全部晶石', fontSize: 20 }),
  checkBox2: checkBox(650, 176, { text: '蓝色及以下', fontSize: 20 }),
  checkBox3: checkBox(850, 176, { text: '紫色及以下', fontSize: 20 }),
  tipsIcon: label(841, 168, { text: '放入同部位的装备即可突破', fontSize: 18, color: 0x795547 }),
  needItemBg0: need(0),
  needItemBg1: need(1),
  needItemBg2: need(2),
  lockImg0: lock(0),
  lockImg1: lock(1),
  lockImg2: lock(2),
  itemDesc0: needText(0),
  itemDesc1: needText(1),
  itemDesc2: needText(2),
  nimusIcon0: minus(0),
  nimusIcon1: minus(1),
  nimusIcon2: minus(2),
  strengthenCount: label(626, 92, { anchor: [0, 0.5], maxWidth: 250 }),
  strengthenBtn: mainButton(974, 92, { text: '强化' }),
})

export const horseStrengthenTabPanel = layout('horseStrengthenTabPanel.ExportJson', [1200, 720], nodes('horse'))
export const partnerStrengthenPanel = layout('partnerStrengthenPanel.ExportJson', [1200, 720], {
  ...nodes('partner'),
  previewImg: button(341, 84, { outPic: 'ui_partnerBreakIcon.png', size: [72, 80] }),
})

export type StrengthenLayout = Layout<
  ReturnType<typeof nodes>,
  typeof horseStrengthenTabPanel.name | typeof partnerStrengthenPanel.name
>
