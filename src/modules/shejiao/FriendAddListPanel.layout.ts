import {
  button,
  emptySign,
  image,
  label,
  layout,
  mainButton,
  node,
  popup,
  secondButton,
  sideButton,
  sprite,
  tileContainer,
} from '../../ui/layout/layout'

export const friendAddListPanel = popup('friendAddListPanel.ExportJson', [880, 550], '添加好友', {
  inputBg: image(360, 457, { frame: 'boardNew/ui_board58.png', size: [646, 48] }),
  labelLayer: node(55, 437, { size: [610, 40] }),
  findBtn: sideButton(773, 457, { text: '查找' }),
  listView: tileContainer(36.5, 98, { size: [807, 324] }),
  ...emptySign(440, 238, 'noOne.png', '附近没有可以结识的侠客'),
  freshBtn: secondButton(331, 58, { text: '换一批' }),
  addAllBtn: mainButton(549, 58, { text: '全部添加' }),
})

const act = (x: number, width: number, text: string) =>
  button(x, 36, { frame: 'btnNew/ui_btn2_2.png', size: [width, 52], fontSize: 20, text })

/** A player who can be asked, or who has asked. */
export const friendAddListItem = layout('friendAddListItem.ExportJson', [400, 108], {
  bg: image(200, 57, { frame: 'plate/row.png', size: [400, 102] }),
  headIcon: sprite(58, 57, {}),
  touxianImg: sprite(188, 82, { anchor: [1, 0.5] }),
  nameLabel: label(122, 82, { anchor: [0, 0.5] }),
  levelLevel: label(322, 82, { anchor: [0, 0.5], fontSize: 18, color: 0x795547 }),
  fightLabel: label(122, 34, { anchor: [0, 0.5], fontSize: 18, maxWidth: 114, color: 0x795547 }),
  addFriendBtn: act(336, 110, '加好友'),
  hasApplyLabel: label(336, 34, { text: '已申请', fontSize: 20, color: 0x1f8a2b }),
  // These two are far apart, so that nobody refuses a friend by accident.
  refuseBtn: act(278, 68, '拒绝'),
  agreeBtn: act(358, 68, '同意'),
})
