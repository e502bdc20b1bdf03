import { button, image, label, layout, mainButton, node, popup, tileContainer } from '../../../ui/layout/layout'

/** The awards in a row; below, a drop-down list of members. */
export const clubZBRewardAllotPanel = popup('clubZBRewardAllotPanel.ExportJson', [560, 400], '分配奖励', {
  awardPos: node(280, 270, {}),
  memberTitle: label(42, 172, { anchor: [0, 0.5], fontSize: 20, color: 0x795547, text: '分配给' }),
  selectBg: image(192, 172, { frame: 'boardNew/ui_board10.png', size: [153, 42] }),
  selectLabel: label(178, 172, { fontSize: 20, maxWidth: 110 }),
  membersBtn: button(250, 172, { frame: 'flagNew/ui_arrowIcon2.png', rotation: 90, scale: 0.8 }),
  okBtn: mainButton(432, 58, { text: '确定' }),
  membersBg: image(192, 148, { anchor: [0.5, 1], frame: 'boardNew/ui_board2.png', size: [153, 195], visible: false }),
  scrollView__1: tileContainer(118.5, -47, { size: [147, 195], visible: false }),
})

export const clubZBRewardAllotItem = layout('clubZBRewardAllotItem.ExportJson', [147, 39], {
  nameLabel: label(73.5, 19.5, { fontSize: 20, color: 0xffffff, maxWidth: 137 }),
})
