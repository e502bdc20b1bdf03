import { button, image, label, node, sprite } from '../../../ui/layout/layout'
import { followLayout } from '../followNodes'

const text = { fontSize: 18, color: 0xf3ebdf, shadow: true as const }
const heading = { ...text, color: 0xeacfb6 }
const challenge = {
  in: 'layer1',
  frame: 'btnNew/ui_btn2_2.png',
  size: [46, 32] as [number, number],
  text: '战',
  fontSize: 18,
}
const star = { in: 'layer1', frame: 'iconNew/ui_smallStar.png', scale: 0.8 }

export const warSportsFollowPanel = followLayout('warSportsFollowPanel.ExportJson', 335, '武林争锋', {
  checkBtn1: node(60, 273, {}),
  checkBtn2: node(169, 273, {}),
  tabLine: image(114.5, 254, { frame: 'boardNew/ui_board53.png', size: [213, 4] }),
  titleInfoLabel1: label(28, 236, heading),
  titleInfoLabel2: label(84, 236, { ...heading, text: '玩家名' }),
  titleInfoLabel3: label(148, 236, heading),

  layer1: node(0, 0, {}),
  killNumLabel1: label(20, 204, { ...text, in: 'layer1' }),
  playerName1: label(78, 204, { ...text, in: 'layer1', maxWidth: 86 }),
  scoreLabel1: label(138, 204, { ...text, in: 'layer1' }),
  scoreIcon1: sprite(163, 204, star),
  clickBtn1: button(199, 204, challenge),
  killNumLabel2: label(20, 166, { ...text, in: 'layer1' }),
  playerName2: label(78, 166, { ...text, in: 'layer1', maxWidth: 86 }),
  scoreLabel2: label(138, 166, { ...text, in: 'layer1' }),
  scoreIcon2: sprite(163, 166, star),
  clickBtn2: button(199, 166, challenge),
  killNumLabel3: label(20, 128, { ...text, in: 'layer1' }),
  playerName3: label(78, 128, { ...text, in: 'layer1', maxWidth: 86 }),
  scoreLabel3: label(138, 128, { ...text, in: 'layer1' }),
  scoreIcon3: sprite(163, 128, star),
  clickBtn3: button(199, 128, challenge),
  tipsLabel2: label(96, 88, { ...heading, in: 'layer1', text: '今日剩余次数' }),
  numLabel: label(172, 88, { ...text, in: 'layer1', text: '10' }),
  enterBtn: button(114.5, 42, {
    in: 'layer1',
    frame: 'btnNew/ui_btn2_1.png',
    size: [172, 48],
    text: '匹配对手',
  }),

  layer2: node(0, 0, {}),
  layer2_rankLabel1: label(28, 204, { ...text, in: 'layer2' }),
  layer2_playerName1: label(100, 204, { ...text, in: 'layer2', maxWidth: 110 }),
  layer2_scoreLabel1: label(184, 204, { ...text, in: 'layer2' }),
  layer2_rankLabel2: label(28, 166, { ...text, in: 'layer2' }),
  layer2_playerName2: label(100, 166, { ...text, in: 'layer2', maxWidth: 110 }),
  layer2_scoreLabel2: label(184, 166, { ...text, in: 'layer2' }),
  layer2_rankLabel3: label(28, 128, { ...text, in: 'layer2' }),
  layer2_playerName3: label(100, 128, { ...text, in: 'layer2', maxWidth: 110 }),
  layer2_scoreLabel3: label(184, 128, { ...text, in: 'layer2' }),
  layer2_rankLabel4: label(28, 90, { ...text, in: 'layer2' }),
  layer2_playerName4: label(100, 90, { ...text, in: 'layer2', maxWidth: 110 }),
  layer2_scoreLabel4: label(184, 90, { ...text, in: 'layer2' }),
  selfLine: image(114.5, 66, { in: 'layer2', frame: 'boardNew/ui_board53.png', size: [195, 4] }),
  selfRankLabel: label(28, 40, { ...text, in: 'layer2', color: 0x8fdc7c }),
  selfScoreLabel: label(100, 40, { ...text, in: 'layer2', color: 0x8fdc7c, maxWidth: 110 }),
  selfNameLabel: label(184, 40, { ...text, in: 'layer2', color: 0x8fdc7c }),

  /** Over the middle of the map. */
  layer3: node(0, 0, { visible: false }),
  matchBg: image(0, 0, { in: 'layer3', frame: 'plate/float.png', size: [300, 130] }),
  matchLabel: label(0, 34, { ...text, in: 'layer3', fontSize: 22, text: '正在匹配对手……' }),
  enterBtn_Copy0: button(0, -22, {
    in: 'layer3',
    frame: 'btnNew/ui_btn2_2.png',
    size: [140, 48],
    text: '取消匹配',
  }),
})
