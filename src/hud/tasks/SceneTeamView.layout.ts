import { button, image, label, layout, node, sprite } from '../../ui/layout/layout'

const white = 0xf3ebdf
const row = (y: number) => image(129.5, y, { in: 'teamLayer', frame: 'boardNew/ui_board203.png', size: [253, 52] })
const person = (place: number) => sprite(24, 26, { in: `slot${place}`, frame: 'iconNew/roleIcon0.png' })

export const sceneTeamView = layout('sceneTeamView.ExportJson', [257, 250], {
  teamLayer: node(0, 0, {}),
  slot0: row(220),
  slot1: row(164),
  slot2: row(108),
  roleIcon0: person(0),
  roleIcon1: person(1),
  roleIcon2: person(2),
  clickImg: node(3, 82, { in: 'teamLayer', size: [253, 164] }),
  footBg: row(52),
  percentName: label(16, 26, { in: 'footBg', anchor: [0, 0.5], fontSize: 18, color: white, text: '同行' }),
  percentImg: sprite(92, 26, { in: 'footBg' }),
  exitTeamBtn: button(193, 26, {
    in: 'footBg',
    frame: 'btnNew/ui_btn2_2.png',
    size: [96, 40],
    text: '离队',
    fontSize: 18,
  }),

  mateLayer: node(0, 0, {}),
  mateImg: image(129.5, 186, { in: 'mateLayer', frame: 'boardNew/ui_board212.png', size: [253, 120] }),
  mateName: label(16, 94, { in: 'mateImg', anchor: [0, 0.5], fontSize: 18, color: 0x8fdc7c, text: '正在匹配' }),
  playerCount: label(237, 94, { in: 'mateImg', anchor: [1, 0.5], fontSize: 18, color: white }),
  aimLabel: label(16, 66, { in: 'mateImg', anchor: [0, 0.5], fontSize: 18, color: white }),
  cancelBtn: button(129.5, 155, {
    in: 'mateLayer',
    frame: 'btnNew/ui_btn2_2.png',
    size: [96, 40],
    text: '取消',
    fontSize: 18,
  }),

  noTeamLayer: node(3, 150, { size: [253, 96] }),
  noTeamBg: image(126.5, 48, { in: 'noTeamLayer', frame: 'boardNew/ui_board212.png', size: [253, 96] }),
  noTeamImg: sprite(126.5, 64, { in: 'noTeamLayer', frame: 'iconNew/roleIcon0.png' }),
  tipLabel: label(126.5, 24, { in: 'noTeamLayer', fontSize: 18, color: white, text: '还没有队伍，去组队' }),
})
