import { checkBox, emptySign, image, label, layout, mainButton, sprite, tileContainer } from '../../../ui/layout/layout'

const caption = (y: number, text: string) => label(120, y, { anchor: [0, 0.5], text, fontSize: 20, color: 0xf6dfa4 })
const amount = (y: number) => label(372, y, { anchor: [1, 0.5], color: 0xf3ebdf })
const filter = (i: number, text: string) => checkBox(412 + i * 114, 63, { text, fontSize: 20, color: 0x795547 })

/** The cauldron with past and expected gains on the left, the patterns on the right. */
export const longWenResolveView = layout('longWenResolveView.ExportJson', [1200, 720], {
  bg3: sprite(246, 308, { outPic: 'longwenResolveBack.png' }),
  numbersBg: image(246, 516, { frame: 'plate/dusk.png', size: [294, 122], rotation: 180 }),
  captionMJ: caption(552, '龙纹魔晶'),
  txtMJ: amount(552),
  captionJH: caption(516, '龙纹精华'),
  txtJH: amount(516),
  captionAddJH: caption(480, '分解可得'),
  txt_addJH: amount(480),

  well: image(746, 342, { frame: 'plate/well.png', size: [668, 476] }),
  itemLayer__1: tileContainer(420, 112, { size: [652, 460] }),
  ...emptySign(746, 342, 'noGoods.png', '暂无可分解的龙纹'),
  cbox5: filter(0, '橙色'),
  cbox4: filter(1, '紫色'),
  cbox3: filter(2, '蓝色'),
  cbox2: filter(3, '绿色'),
  btnDo: mainButton(994, 63, { text: '分解' }),
})

export const longWenResolveItemView = layout('longWenResolveItemView.ExportJson', [145, 190], {
  txtName: label(72, 78, { fontSize: 18, maxWidth: 141 }),
  txtFen: label(72, 48, { fontSize: 18, color: 0x795547 }),
})
