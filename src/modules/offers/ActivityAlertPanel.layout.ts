import { button, image, label, layout, node } from '../../ui/layout/layout'

/** An offer in front of a landscape, with a figure on the left. */
export const activityAlertPanel = layout('activityAlertPanel.ExportJson', [608, 368], {
  layer: node(304, 184, { anchor: [0.5, 0.5], size: [760, 460], scale: 0.8 }),
  bg: image(380, 230, { in: 'layer', size: [760, 460] }),
  figurePos: node(220, 120, { in: 'layer', depth: 5 }),
  band: image(540, 210, { in: 'layer', frame: 'barNew/ui_bar26.png', size: [400, 54] }),
  titleLabel: label(540, 210, { in: 'layer', fontSize: 34, color: 0xf6dfa4, shadow: true }),
  linkBtn: button(540, 100, {
    in: 'layer',
    frame: 'btnNew/ui_btn2_1.png',
    size: [230, 74],
    text: '立即前往',
    fontSize: 30,
  }),
  closeBtn: button(730, 430, { in: 'layer', frame: 'btnNew/ui_closeBtn.png', scale: 1.25 }),
})
