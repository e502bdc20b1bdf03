import { image, label, node, popup, sprite } from '../../ui/layout/layout'

export const lookPlayerPanel = popup('lookPlayerPanel.ExportJson', [522, 690], '查看玩家', {
  bgBack: sprite(261, 329.5, { outPic: 'equip_role_back.png' }),
  nameBand: image(261, 601, { frame: 'barNew/ui_bar26.png', size: [400, 40] }),
  touPos: sprite(0, 601, { anchor: [0, 0.5] }),
  txtName: label(0, 601, { anchor: [0, 0.5], color: 0xf3ebdf, shadow: true }),
  txtLv: label(0, 601, { anchor: [0, 0.5], fontSize: 20, color: 0xf6dfa4, shadow: true }),
  txtClub: label(261, 540, { fontSize: 20, color: 0xf3ebdf }),
  txtMarray: label(261, 514, { fontSize: 18, color: 0xf3ebdf }),
  figurePos: node(261, 482, { depth: 3 }),
  powerPos: node(0, 157, { depth: 10, scale: 0.7 }),
})
