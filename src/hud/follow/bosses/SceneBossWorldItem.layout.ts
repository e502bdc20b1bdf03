import { image, label, layout } from '../../../ui/layout/layout'

const left = { anchor: [0, 0.5] as [number, number], fontSize: 18, shadow: true as const }

export const sceneBossWorldItem = layout('SceneBossWorldItem.ExportJson', [257, 37], {
  ImageView_bg: image(126.5, 18.5, { frame: 'boardNew/ui_board203.png', size: [253, 35] }),
  selectImg: image(126.5, 18.5, { frame: 'boardNew/ui_board206.png', size: [254, 37], visible: false }),
  Label_nameLvl: label(10, 18.5, left),
  Label_level: label(110, 18.5, left),
  Label_cd: label(246, 18.5, { ...left, anchor: [1, 0.5] }),
})
