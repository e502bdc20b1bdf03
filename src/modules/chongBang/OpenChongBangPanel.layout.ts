import { image, label, layout, node, sideButton, sprite, tileContainer } from '../../ui/layout/layout'

const road = (i: number) => sprite(153 + 114 * i, 158, {})
const roadLabel = (i: number) => label(153 + 114 * i, 94, { fontSize: 18, color: 0x795547, maxWidth: 108 })
const caption = (y: number) => label(120, y, { anchor: [0, 0.5], fontSize: 20, color: 0x795547 })
const value = (y: number) => label(224, y, { anchor: [0, 0.5], color: 0x64312c, maxWidth: 150 })

/** The race and the player's rank on the left, the awards on the right. */
export const actOpenActivityPanel = layout('actOpenActivityPanel.ExportJson', [1200, 720], {
  bg: sprite(324, 470, {}),
  timeBand: image(324, 544, { frame: 'barNew/ui_bar26.png', size: [400, 44] }),
  timeDesLabel: label(294, 544, {
    anchor: [1, 0.5],
    fontSize: 20,
    color: 0xf6dfa4,
    shadow: true,
    text: '活动倒计时：',
  }),
  timeLabel: label(296, 544, { anchor: [0, 0.5], fontSize: 20, color: 0xf3ebdf, shadow: true }),
  foot: image(324, 380, { frame: 'plate/dusk.png', size: [452, 36] }),
  tipsLabel: label(324, 380, { fontSize: 18, color: 0xf3ebdf, text: '    以服务器时间为准，请提前冲榜！' }),

  sheet: image(324, 190, { frame: 'plate/sheet.png', size: [456, 308] }),
  titleLabel1: caption(316),
  infoLabel1: value(316),
  titleLabel2: caption(278),
  infoLabel2: value(278),
  rankBtn: sideButton(458, 297, { text: '查看排行' }),
  line: image(324, 246, { frame: 'boardNew/ui_board53.png', size: [408, 4] }),
  titleLabel3: label(120, 220, { anchor: [0, 0.5], color: 0x64312c }),
  helpPos: node(510, 218, {}),
  tipsImg1: road(0),
  tipsImg2: road(1),
  tipsImg3: road(2),
  tipsImg4: road(3),
  tipsImgLabel1: roadLabel(0),
  tipsImgLabel2: roadLabel(1),
  tipsImgLabel3: roadLabel(2),
  tipsImgLabel4: roadLabel(3),

  itemLayer__1: tileContainer(568, 34, { size: [512, 553], spacing: -7 }),
})

/** Taller than the visible board, so the rows overlap. */
export const actOpenActivityItem = layout('actOpenActivityItem.ExportJson', [512, 145], {
  board: image(256, 72.5, { frame: 'plate/row.png', size: [512, 131] }),
  awardPos: node(16, 16, {}),
  getFlag: sprite(443, 59, {}),
  getBtn: sideButton(443, 59, { size: [120, 54], text: '领奖' }),
  popBtn: sprite(495, 78, { frame: 'flagNew/ui_flagImg1.png' }),
})
