import { image, label, mainButton, node, popup, sideButton, sprite } from '../../ui/layout/layout'

const star = (i: number) => sprite(209 + 30 * i, 554, { frame: 'iconNew/ui_starLevel1.png', scale: 1.4 })
const property = (i: number) =>
  label(10, 110 - 30 * i, { in: 'bgImg2', anchor: [0, 0.5], fontSize: 18, color: 0xf3ebdf, maxWidth: 108 })
const count = (x: number, y: number) => label(x, y, { anchor: [1, 0.5], fontSize: 20 })
const cell = () => image(100, 67, { frame: 'cellNew/ui_cellImg1.png', scale: 0.6 })

/** The selected look with the price of its next step on the left, all looks on the right. */
export const spiritSordHuanhuaPanel = popup('spiritSordHuanhuaPanel.ExportJson', [797, 677], '灵剑幻化', {
  bgImg: sprite(269, 325.5, { outPic: 'horseAdvancedBg.png' }),
  nameBand: image(269, 597, { frame: 'barNew/ui_bar26.png', size: [400, 44] }),
  nameImg: sprite(269, 597, { outPic: 'ui_huanhuanName1_1.png' }),
  starImg1: star(0),
  starImg2: star(1),
  starImg3: star(2),
  starImg4: star(3),
  starImg5: star(4),
  partnerNode: node(269, 181, {}),
  bgImg2: image(92, 470, { frame: 'plate/dusk.png', size: [124, 130] }),
  propertyLabel1: property(0),
  propertyLabel2: property(1),
  propertyLabel3: property(2),
  propertyLabel4: property(3),
  battlePowerNode: node(154, 154, {}),

  foot: image(269, 67, { frame: 'plate/dusk.png', size: [484, 80] }),
  cellImg1: cell(),
  cellImg2: cell(),
  numLabel1: count(318, 67),
  numLabel2: count(200, 67),
  activeBtn: mainButton(415, 67, { text: '激活' }),
  upItemImg: image(98, 67, { frame: 'boardNew/ui_grayBoard.png', size: [120, 40] }),
  upCountLabel: label(60, 20, { in: 'upItemImg', fontSize: 20 }),
  huanhuaBtn: sideButton(247, 67, {}),
  upBtn: mainButton(415, 67, {}),

  listViewNode: node(530, 24, {}),
})
