import {
  button,
  image,
  label,
  layout,
  mainButton,
  node,
  sideButton,
  sprite,
  windowTitle,
} from '../../../ui/layout/layout'

const heading = (y: number, text: string) => label(287, y, { color: 0x64312c, text })
const reward = (x: number, text: string) => ({ x, text, size: [156, 54] as [number, number], fontSize: 22 })
const wins = reward(201, '连胜奖励')
const end = reward(373, '终结奖励')

/** The winning guild and its rewards on the left, its leader on the right. */
export const clubZBJZJGPanel = layout('clubZBJZJGPanel.ExportJson', [1200, 720], {
  bgImg1: sprite(600, 360, { outPic: 'mainPanelBg2.png' }),
  title: windowTitle('争霸结果'),
  closeBtn: button(1095, 681, { frame: 'btnNew/ui_closeBtn.png' }),

  sheet: image(287, 337.5, { outPic: 'ui_horseBg.png', size: [382, 603] }),
  winnerClubNameBg: sprite(287, 598, { outPic: 'club/winClubNameBg.png' }),
  winClubName: label(287, 598, { fontSize: 26, color: 0xf6dfa4, shadow: true, maxWidth: 200 }),
  winTimesTitle: label(281, 546, { anchor: [1, 0.5], fontSize: 20, color: 0x795547, text: '连胜' }),
  winTimes: label(293, 546, { anchor: [0, 0.5] }),
  powerDescBg: sprite(287, 480, { outPic: 'club/clubActivityImg5.png' }),
  powerTitle: heading(480, '盟主之礼'),
  powerPos: node(192, 359, { depth: 10 }),
  rewardDescBg: sprite(287, 298, { outPic: 'club/clubActivityImg5.png' }),
  rewardTitle: heading(298, '每日奖励'),
  rewardPos: node(140, 177, { depth: 10 }),
  winRewardBtn: button(wins.x, 92, { ...wins, outPic: 'club/clubActivityImg2.png' }),
  winEndBtn: button(end.x, 92, { ...end, outPic: 'club/clubActivityImg3.png' }),

  bgImg2: sprite(787, 337.5, { outPic: 'club/clubActivityImg9.png' }),
  noWinnerImg: sprite(720, 318, { outPic: 'noOne.png', scale: 0.9 }),
  monitorImg: sprite(980, 420, { outPic: 'club/clubActivityImg4.png', visible: false }),
  figurePos: node(720, 530, {}),
  clubInfoBg: image(720, 609, { frame: 'barNew/ui_bar26.png', size: [400, 44], visible: false }),
  touxianImg: sprite(0, 609, { anchor: [0, 0.5], visible: false }),
  monitorName: label(0, 609, { anchor: [0, 0.5], color: 0xf3ebdf, shadow: true, visible: false }),
  foot: image(787, 93, { frame: 'plate/dusk.png', size: [580, 108] }),
  lookBtn: sideButton(806, 92, { text: '查看争霸' }),
  getRewardBtn: mainButton(974, 92, { text: '领取奖励' }),
})
