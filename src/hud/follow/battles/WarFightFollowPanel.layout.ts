import { image, label, layout, loadingBar, node, sprite } from '../../../ui/layout/layout'

const name = { fontSize: 20, color: 0xf3ebdf, shadow: true as const, depth: 3 }
const hp = { size: [206, 12] as [number, number], percent: 0, depth: 2 }

/** The parts on the right are mirrored. */
export const warSportsFightFollowPanel = layout('warSportsFightFollowPanel.ExportJson', [720, 100], {
  bg1: sprite(155, 40, { frame: 'sceneIconNew/ui_selfHeadBg.png' }),
  bg2: sprite(561, 40, { frame: 'sceneIconNew/ui_selfHeadBg.png', scale: [-1, 1] }),
  touXiangIcon1: sprite(46, 35, { depth: 3 }),
  touXiangIcon2: sprite(670, 35, { depth: 3 }),
  caName0: sprite(6, 49, { depth: 4 }),
  caName1: sprite(710, 49, { depth: 4 }),
  hpBar1: loadingBar(196, 24, { ...hp, frame: 'barNew/ui_playerHeadHp1.png' }),
  hpBar2: loadingBar(520, 24, { ...hp, frame: 'barNew/ui_playerHeadHp.png', scale: [-1, 1] }),
  nameLabel1: label(100, 50, { ...name, anchor: [0, 0.5] }),
  nameLabel2: label(616, 50, { ...name, anchor: [1, 0.5] }),
  fight1: node(110, 89, { scale: 0.7, depth: 3 }),
  fight2: node(430, 89, { scale: 0.7, depth: 3 }),
  timeBg: image(361, 34, { frame: 'barNew/ui_bar9.png', size: [110, 44], depth: 2 }),
})
