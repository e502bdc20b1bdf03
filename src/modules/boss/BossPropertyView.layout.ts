import { label, layout, node, sprite } from '../../ui/layout/layout'

export const bossProperties = layout('bossProperties.ExportJson', [577, 390], {
  ImageView_figure: node(288.5, 160, {}),
  ImageView_bgImg: sprite(288.5, 62, { outPic: 'boss/bossInfoBg.png' }),
  Label_title: label(288.5, 104, { fontSize: 20, color: 0xf6dfa4, text: '首领属性' }),
  ImageView_propertiesPos: node(110, 86, {}),
})
