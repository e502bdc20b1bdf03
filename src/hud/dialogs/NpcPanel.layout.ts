import { button, label, layout, node, sprite } from '../../ui/layout/layout'

/** Along the lower edge of the screen; the speaker rises above it. */
export const npcPanel = layout('npcPanel.ExportJson', [1280, 232], {
  head: sprite(168, 165, {}),
  nameLabel: label(336, 196, { anchor: [0, 0.5], fontSize: 28, color: 0xf6dfa4 }),
  // The width is set with the content to the right.
  speech: node(336, 24, { size: [0, 144] }),
  awards: node(735, 126, { size: [513, 86] }),
  timeLabel: label(1154, 18, { fontSize: 18, color: 0xf3ebdf }),
  btnDo: button(1154, 66, { frame: 'btnNew/ui_btn2_1.png', size: [188, 60], fontSize: 26 }),
})
