import { image, label, layout, listView, mainButton, node, sprite } from '../../../ui/layout/layout'

const caption = { anchor: [0, 0.5] as [number, number], fontSize: 20, color: 0x795547 }

/** All skills on the left; on the right the selected one, and the effect and price of its next level. */
export const clubGongfaPanel = layout('clubGongfaPanel.ExportJson', [1200, 720], {
  listView__1: listView(96, 36, { size: [271, 603], spacing: 6 }),

  back: sprite(731.5, 469, { outPic: 'club/clubGongfaBack.png' }),
  manImg: sprite(731.5, 446, {}),
  nameBand: image(731.5, 609, { frame: 'barNew/ui_bar26.png', size: [400, 44] }),
  nameImg: sprite(731.5, 609, {}),

  sheet: sprite(731.5, 159.5, { outPic: 'club/clubGongfaSheet.png' }),
  curLevelDesc: label(560, 236, { ...caption, text: '当前等级' }),
  curLevelTip: label(670, 236, { anchor: [0, 0.5], fontSize: 22 }),
  /** Hidden after the last level. */
  next: node(0, 0, {}),
  nextLevelDesc: label(560, 188, { ...caption, in: 'next', text: '下一等级' }),
  nextLevelTip: label(670, 188, { in: 'next', anchor: [0, 0.5], fontSize: 22 }),
  tipLabel: label(407, 88, { ...caption, in: 'next', text: '消耗帮贡' }),
  banggongIcon: sprite(510, 88, { in: 'next', frame: 'iconNew/ui_clubMerit.png' }),
  myNeedCount: label(534, 88, { in: 'next', anchor: [0, 0.5], fontSize: 24 }),
  nextNeedCount: label(0, 88, { in: 'next', anchor: [0, 0.5], fontSize: 24 }),
  upBtn: mainButton(974, 88, { text: '升级技能' }),
})

export const clubGongfaItem = layout('clubGongfaItem.ExportJson', [271, 91], {
  bg: image(135.5, 45.5, { frame: 'plate/row.png', size: [271, 91] }),
  selectIcon: image(135.5, 45.5, { frame: 'plate/chosen.png', size: [271, 91], visible: false }),
  manImg: sprite(51, 45.5, { scale: 0.9 }),
  nameLabel: label(106, 60, { anchor: [0, 0.5] }),
  levelLabel: label(106, 29, caption),
  conditionLabel: label(106, 29, caption),
  huanTester: sprite(257, 77, { frame: 'flagNew/ui_flagImg1.png', visible: false }),
})
