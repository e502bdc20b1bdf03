import { image, label, layout, mainButton, node, popup, sprite, tileContainer } from '../../../ui/layout/layout'

/** One row per number of wins. */
export const clubWinRewardPanel = popup('clubWinRewardPanel.ExportJson', [880, 550], '连胜奖励', {
  blackImg: image(440, 472, { frame: 'plate/foot.png', size: [815, 40] }),
  timesTitle: label(446, 472, { anchor: [1, 0.5], fontSize: 20, color: 0x795547, text: '盟主当前连胜' }),
  timesLabel: label(462, 472, { anchor: [0, 0.5] }),
  scrollView__1: tileContainer(32.5, 24, { size: [815, 420] }),
})

export const clubWinRewardItem = layout('clubWinRewardItem.ExportJson', [815, 108], {
  bg: image(407.5, 54, { frame: 'plate/row.png', size: [815, 102] }),
  winTimesImg: node(78, 54, { depth: 10, scale: 1.3 }),
  winTimesDescImg: sprite(130, 54, { outPic: 'club/clubActivityImg6.png' }),
  awardPos: node(256, 11, { depth: 10 }),
  dispatchBtn: mainButton(713, 54, { text: '分配', visible: false }),
})
