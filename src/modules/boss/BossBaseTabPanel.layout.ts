import { button, image, type Layout, label, layout, mainButton, node, tileContainer } from '../../ui/layout/layout'

/** The home of the selected boss. A column on the left lists the others. */
const nodes = {
  ImageView_bgImg: image(588, 337.5, { size: [984, 603] }),
  ImageView_listBg: image(252.5, 379, { frame: 'plate/dusk.png', size: [307, 514] }),
  Label_tireLbl: label(253, 612, { fontSize: 20, color: 0xf6dfa4 }),
  ImageView_helpPos: node(378, 612, {}),
  bossList: tileContainer(105, 135, { size: [303, 453], spacing: 4 }),

  Button_killRecord: button(1014, 588, { outPic: 'boss/btn_kill.png', size: [66, 78] }),
  Button_bossInfo: button(1014, 494, { size: [66, 78] }),

  foot: image(588, 80.5, { frame: 'plate/dusk.png', size: [978, 83] }),
  Label_help: label(153, 80, { anchor: [0, 0.5], fontSize: 22, color: 0xf3ebdf }),
  Button_goBtn: mainButton(966, 80, { size: [188, 60], fontSize: 26, text: '立即前往' }),
}

type Name = 'bossWorldPanel.ExportJson' | 'bossHomePanel.ExportJson'
export type BossLayout = Layout<typeof nodes, Name>
const page = (name: Name, own: Partial<typeof nodes> = {}): BossLayout =>
  layout(name, [1200, 720], { ...nodes, ...own })

export const bossWorldPanel = page('bossWorldPanel.ExportJson')
/** Leaves room for a row of tabs. */
export const bossHomePanel = page('bossHomePanel.ExportJson', {
  ImageView_bgImg: image(588, 308, { size: [984, 544] }),
  ImageView_listBg: image(252.5, 349.5, { frame: 'plate/dusk.png', size: [307, 455] }),
  Label_tireLbl: label(253, 554, { fontSize: 20, color: 0xf6dfa4 }),
  bossList: tileContainer(105, 135, { size: [303, 397], spacing: 4 }),
  Button_killRecord: button(1014, 529, { outPic: 'boss/btn_kill.png', size: [66, 78] }),
  Button_bossInfo: button(1014, 435, { size: [66, 78] }),
})
