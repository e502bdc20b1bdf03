import { image, label, layout, mainButton, node, sideButton, sprite } from '../../../ui/layout/layout'

/** The last contest on a sheet in front of the field, the next rewards, and the start time. */
export const clubZhengbaPanel = layout('clubZhengbaPanel.ExportJson', [1200, 720], {
  bgImg: sprite(588, 308, { outPic: 'club/clubActivityImg8.png' }),
  tipImg: sprite(530, 548, { outPic: 'club/clubActivityImg1.png' }),
  startWeekTime: label(630, 548, { anchor: [0, 0.5], color: 0xf6dfa4, shadow: true }),
  firstRankImg: sprite(588, 392, { outPic: 'noOne.png', scale: 0.7, visible: false }),
  firstRankLabel: label(588, 270, { color: 0x795547, text: '首届争霸尚未开战', visible: false }),
  timeBand: image(588, 182, { frame: 'barNew/ui_bar26.png', size: [400, 44] }),
  timeTitle: label(576, 182, { anchor: [1, 0.5], fontSize: 20, color: 0xf6dfa4, shadow: true, text: '开战时间' }),
  timeLabel: label(592, 182, { anchor: [0, 0.5], color: 0xf3ebdf, shadow: true }),

  foot: image(588, 93, { frame: 'plate/dusk.png', size: [978, 108] }),
  awardTitle: label(120, 92, { anchor: [0, 0.5], fontSize: 20, color: 0xf6dfa4, text: '可得' }),
  showItemBg1: image(219, 92, { frame: 'cellNew/ui_cellImg1.png' }),
  showItemBg2: image(313, 92, { frame: 'cellNew/ui_cellImg1.png' }),
  tipsBtn: node(692, 92, {}),
  jzjgBtn: sideButton(790, 92, { text: '争霸结果' }),
  joinBtn: mainButton(966, 92, { size: [188, 60], fontSize: 26, text: '参战' }),
})
