import { label, layout, sprite } from '../../ui/layout/layout'

const white = 0xf3ebdf

export const sceneTeamItem = layout('sceneTeamItem.ExportJson', [253, 52], {
  nameLabel: label(47, 26, { anchor: [0, 0.5], fontSize: 18, color: white }),
  levelLabel: label(200, 26, { anchor: [1, 0.5], fontSize: 18, color: white }),
  highIcon: sprite(184, 26, { frame: 'boardNew/ui_board27_1.png', scale: 1.25 }),
  highLevel: label(15, 15, { in: 'highIcon', fontSize: 16, color: white }),
  stateLabel: label(207, 26, { anchor: [0, 0.5], fontSize: 18 }),
})
