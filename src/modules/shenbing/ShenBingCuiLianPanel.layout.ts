import { image, label, layout, listView, mainButton, node, sideButton, sprite } from '../../ui/layout/layout'

/** The weapon in its ring of steps and its skills on the left, its attributes and the price on the right. */
export const shenBingPanel = layout('shenBingPanel.ExportJson', [1200, 720], {
  bgBack1: sprite(400, 337.5, { outPic: 'shenBingBack.jpg' }),
  bgBack2: sprite(401, 413, {}),
  ball1: node(217, 298, {}),
  ball2: node(211, 378, {}),
  ball3: node(236, 465, {}),
  ball4: node(321, 520, {}),
  ball5: node(434, 520, {}),
  ball6: node(516, 465, {}),
  ball7: node(543, 378, {}),
  ball8: node(533, 298, {}),
  nextSkill: node(357, 225, {}),
  skill1: node(227, 55, {}),
  skill2: node(356, 55, {}),
  skill3: node(484, 55, {}),
  battlePower: node(285, 630, {}),

  bgProp: sprite(900, 337.5, { outPic: 'shenBingPropBack.png' }),
  propLst: listView(744, 383, { size: [330, 222], spacing: 6 }),
  line: image(900, 362, { frame: 'boardNew/ui_board53.png', size: [312, 4] }),
  txtJie: label(900, 320, { color: 0x64312c }),
  starPos: node(900, 272, {}),
  barPos: node(770, 222, {}),
  btnDo: sideButton(806, 92, { text: '熔炼' }),
  btnCui: mainButton(974, 92),
})

export const shenBingBallView = layout('shenBingBallView.ExportJson', [50, 50], {
  selectImg: sprite(25, 25, { frame: 'plate/ring.png' }),
  ballIcon: sprite(25, 25, {}),
})

export const shenBingSkillView = layout('shenBingSkillView.ExportJson', [88, 88], {
  selectImg: sprite(44, 44, { frame: 'cellNew/ui_cellImg2.png', depth: 9, visible: false }),
  icon: node(44, 44, {}),
})
