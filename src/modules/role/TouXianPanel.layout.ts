import { button, image, label, layout, node, popup, sprite } from '../../ui/layout/layout'

/** The attributes of the present rank title and the next one, and below them the price. */
export const touXianPanel = popup('touXianPanel.ExportJson', [880, 550], '头衔', {
  myProperty: node(42, 166, {}),
  arrow: image(440, 325, { frame: 'plate/onward.png' }),
  nextProperty: node(494, 166, {}),

  tipLabel: label(42, 134, { anchor: [0, 0.5], color: 0x64312c }),
  fightDescri: label(50, 76, { anchor: [0, 0.5], fontSize: 20, color: 0x795547, text: '战力' }),
  myFightLabel: label(102, 76, { anchor: [0, 0.5], fontSize: 24 }),
  needFightLabel: label(0, 76, { anchor: [0, 0.5], fontSize: 24 }),
  tokenLabel: label(330, 76, { anchor: [0, 0.5], fontSize: 20, color: 0x795547, text: '晋升令牌' }),
  tokenBg: node(426, 46, {}),
  upBtn: button(738, 76, { frame: 'btnNew/ui_btn2_1.png', size: [200, 54], fontSize: 24 }),
})

const row = (i: number) => 220 - 42 * i
const names = (i: number) => label(84, row(i), { anchor: [0, 0.5], fontSize: 20, color: 0x795547 })
const values = (i: number) => label(260, row(i), { anchor: [1, 0.5], fontSize: 20 })

/** A rank title with its attributes. */
export const touXianPropertyView = layout('touXianPropertyView.ExportJson', [344, 318], {
  ground: image(172, 159, { frame: 'plate/sheet.png', size: [344, 318] }),
  levelImg: sprite(172, 278, {}),
  line: image(172, 248, { frame: 'boardNew/ui_board53.png', size: [280, 4] }),
  propertyDesc1: names(0),
  propertyDesc2: names(1),
  propertyDesc3: names(2),
  propertyDesc4: names(3),
  propertyDesc5: names(4),
  proValue1: values(0),
  proValue2: values(1),
  proValue3: values(2),
  proValue4: values(3),
  proValue5: values(4),
})
