import { image, label, layout, sprite } from '../../ui/layout/layout'

export const bossWorldItem = layout('bossWorldItem.ExportJson', [303, 100], {
  ImageView_bgImg: sprite(148, 50, {}),
  /** Leaves room for a name next to the head. */
  head: sprite(112, 51, {}),
  Label_nameTxt: label(112, 52, { anchor: [0, 0.5], fontSize: 20, color: 0xf3ebdf, maxWidth: 176 }),
  Label_cdTxt: label(112, 24, { anchor: [0, 0.5], fontSize: 18 }),
  attent: sprite(238.5, 82.5, { frame: 'flagNew/ui_flag_attent.png', scale: 0.8, visible: false }),
  selectImg: image(148, 50, { frame: 'boardNew/ui_board207.png', size: [296, 100], visible: false }),
})
