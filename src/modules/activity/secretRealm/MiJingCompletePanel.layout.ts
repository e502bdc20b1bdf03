import { label, mainButton, node, popup, secondButton, sprite } from '../../../ui/layout/layout'

const price = 122

/** The lake at evening, with the prize from the end of the path. */
export const actMiJingCompletePanel = popup('actMiJingCompletePanel.ExportJson', [523, 402], '恭喜您通关传说秘境', {
  titleBg: sprite(261.5, 252, { outPic: 'act_MiJingCompleteBg.png' }),
  cell: node(218.5, 214, {}),
  remainTime: label(152, price, { fontSize: 18, color: 0x795547 }),
  label1: label(344, price, { anchor: [1, 0.5], fontSize: 20, color: 0x795547, text: '消耗' }),
  numsLabel: label(354, price, { anchor: [0, 0.5], fontSize: 24, text: '50' }),
  moneyIcon: sprite(400, price, { frame: 'iconNew/ui_moneyIcon0.png', scale: 0.8 }),
  exitBtn: secondButton(152, 58, { text: '离开' }),
  buyBtn: mainButton(371, 58, { text: '再来一次' }),
})
