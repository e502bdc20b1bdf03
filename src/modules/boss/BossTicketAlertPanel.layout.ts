import { label, mainButton, node, popup } from '../../ui/layout/layout'

export const bossTicketAlertPanel = popup('bossTicketAlertPanel.ExportJson', [514, 346], '试剑隐地', {
  cell: node(98, 175, {}),
  Label_1: label(206, 244, { anchor: [0, 0.5], color: 0x64312c }),
  Label_2: label(206, 212, { anchor: [0, 0.5], fontSize: 20 }),
  Label_3: label(206, 182, { anchor: [0, 0.5], fontSize: 20, color: 0xe62e2e }),
  btnGo: mainButton(257, 58, { text: '确定' }),
})
