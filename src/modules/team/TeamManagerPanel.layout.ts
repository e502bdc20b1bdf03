import {
  button,
  image,
  label,
  layout,
  listView,
  mainButton,
  node,
  sideButton,
  sprite,
  windowTitle,
} from '../../ui/layout/layout'

/** Targets on the left; on the right the teams to join, or the own team. */
export const teamManagerPanel = layout('teamManagerPanel.ExportJson', [1200, 720], {
  bgImg: sprite(600, 360, { outPic: 'mainPanelBg2.png' }),
  titleLabel: windowTitle('组队'),
  closeBtn: button(1095, 681, { frame: 'btnNew/ui_closeBtn.png' }),
  listView__1: listView(96, 36, { size: [289, 603], spacing: 5 }),
  rightImg: image(740.5, 372.5, { frame: 'plate/sheet.png', size: [680, 533] }),
  selfPos: node(416, 55, {}),

  freshBtn: sideButton(664, 63, { size: [160, 54], text: '刷新信息' }),
  autoEnterBtn: sideButton(826, 63),
  createTeamBtn: mainButton(994, 63, { text: '创建队伍' }),
  callBtn: sideButton(664, 63, { size: [160, 54], text: '一键喊话' }),
  autoMateBtn: sideButton(826, 63),
  enterCopyBtn: mainButton(994, 63, { text: '进入副本' }),
})

export const teamBtnItem = layout('teamBtnItem.ExportJson', [289, 64], {
  bg: image(144.5, 32, { frame: 'plate/row.png', size: [289, 64] }),
  selectIcon: image(144.5, 32, { frame: 'plate/chosen.png', size: [289, 64], visible: false }),
  titleLabel: label(144.5, 32, { maxWidth: 257 }),
})
