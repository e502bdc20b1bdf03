import { button, image, label, layout } from '../../ui/layout/layout'

export const cityMapMonsterListItem = layout('cityMapMonsterListItem.ExportJson', [221, 76], {
  board: image(110.5, 38, { frame: 'boardNew/ui_board14.png', size: [221, 76] }),
  name: label(14, 50, { anchor: [0, 0.5], maxWidth: 144 }),
  levelLabel: label(14, 22, { anchor: [0, 0.5], fontSize: 18, color: 0x795547 }),
  tingariaIcon: button(190, 38, { frame: 'sceneIconNew/ui_flyIcon2.png', scale: 0.8 }),
})
