import { image, label, layout } from '../../ui/layout/layout'

/** The line starts at a corner of the board and ends on a mark of the map. */
export const cityMapMonsterTips = layout('cityMapMonsterTips.ExportJson', [232, 164], {
  line: image(0, 0, { anchor: [0, 0.5], frame: 'boardNew/ui_board53.png', size: [48, 4] }),
  bg: image(116, 82, { frame: 'plate/float.png', size: [232, 164] }),
  title_0: label(16, 142, { anchor: [0, 0.5], fontSize: 18, color: 0xf6dfa4, text: '推荐等级：' }),
  value_0: label(0, 142, { anchor: [0, 0.5], fontSize: 18, color: 0xf3ebdf }),
  title_1: label(16, 116, { anchor: [0, 0.5], fontSize: 18, color: 0xf6dfa4, text: '推荐防御：' }),
  value_1: label(0, 116, { anchor: [0, 0.5], fontSize: 18, color: 0xf3ebdf }),
  title_2: label(16, 90, { anchor: [0, 0.5], fontSize: 18, color: 0xf6dfa4 }),
  value_2: label(0, 90, { anchor: [0, 0.5], fontSize: 18, color: 0xf3ebdf }),
  title_3: label(16, 64, { anchor: [0, 0.5], fontSize: 18, color: 0xf6dfa4 }),
  value_3: label(0, 64, { anchor: [0, 0.5], fontSize: 18, color: 0xf3ebdf }),
  title_4: label(16, 38, { anchor: [0, 0.5], fontSize: 18, color: 0xf6dfa4, text: '挂机经验：' }),
  value_4: label(0, 38, { anchor: [0, 0.5], fontSize: 18, color: 0xf3ebdf }),
})
