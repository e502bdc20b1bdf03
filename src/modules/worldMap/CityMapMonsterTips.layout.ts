import { image, label, layout } from '../../ui/layout/layout'

/** The line leads from a corner of the board to a mark on the map. */
export const cityMapMonsterTips = layout('cityMapMonsterTips.ExportJson', [232, 148], {
  line: image(0, 0, { anchor: [0, 0.5], frame: 'boardNew/ui_whiteBoard.png', size: [48, 3], color: 0xf6dfa4 }),
  bg: image(116, 74, { frame: 'plate/float.png', size: [232, 148] }),
  title_0: label(16, 130, { anchor: [0, 0.5], fontSize: 18, color: 0xf6dfa4, text: '推荐等级：' }),
  value_0: label(0, 130, { anchor: [0, 0.5], fontSize: 18, color: 0xf3ebdf }),
  title_1: label(16, 104, { anchor: [0, 0.5], fontSize: 18, color: 0xf6dfa4, text: '推荐防御：' }),
  value_1: label(0, 104, { anchor: [0, 0.5], fontSize: 18, color: 0xf3ebdf }),
  title_2: label(16, 78, { anchor: [0, 0.5], fontSize: 18, color: 0xf6dfa4 }),
  value_2: label(0, 78, { anchor: [0, 0.5], fontSize: 18, color: 0xf3ebdf }),
  title_3: label(16, 52, { anchor: [0, 0.5], fontSize: 18, color: 0xf6dfa4 }),
  value_3: label(0, 52, { anchor: [0, 0.5], fontSize: 18, color: 0xf3ebdf }),
  title_4: label(16, 26, { anchor: [0, 0.5], fontSize: 18, color: 0xf6dfa4, text: '挂机经验：' }),
  value_4: label(0, 26, { anchor: [0, 0.5], fontSize: 18, color: 0xf3ebdf }),
})
