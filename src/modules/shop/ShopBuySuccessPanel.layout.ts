import { image, label, layout, node, sprite } from '../../ui/layout/layout'

export const shopBuySuccessPanel = layout('shopBuySuccessPanel.ExportJson', [314, 110], {
  bg: image(157, 55, { frame: 'barNew/ui_bar26.png', size: [400, 98] }),
  cellBg: node(12, 12, {}),
  successWord: sprite(206, 77, { outPic: 'shop/buySuccessWord.png' }),
  nameLabel: label(206, 32, { fontSize: 22, shadow: true, maxWidth: 200 }),
})
