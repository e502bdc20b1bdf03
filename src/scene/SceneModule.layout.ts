import { button, image, label, layout, node, sprite } from '../ui/layout/layout'

export const sceneWaitingRoom = layout('sceneWaitingRoom.ExportJson', [560, 300], {
  card: node(0, 0, { size: [560, 300] }),
  board: image(280, 150, { in: 'card', frame: 'boardNew/ui_board10.png', size: [560, 300] }),
  headBg: image(92, 206, { in: 'card', frame: 'boardNew/ui_board16.png', size: [116, 116] }),
  head: sprite(92, 206, { in: 'card' }),
  nameLabel: label(176, 232, { in: 'card', anchor: [0, 0.5], fontSize: 30 }),
  levelLabel: label(176, 186, { in: 'card', anchor: [0, 0.5], fontSize: 22, color: 0x9a715d }),
  line: image(280, 132, { in: 'card', frame: 'boardNew/ui_board53.png', size: [500, 4] }),
  moneyIcon1: sprite(60, 98, { in: 'card', frame: 'iconNew/ui_moneyIcon0.png' }),
  moneyLabel1: label(84, 98, { in: 'card', anchor: [0, 0.5], fontSize: 22 }),
  moneyIcon2: sprite(226, 98, { in: 'card', frame: 'iconNew/ui_moneyIcon1.png' }),
  moneyLabel2: label(250, 98, { in: 'card', anchor: [0, 0.5], fontSize: 22 }),
  moneyIcon3: sprite(392, 98, { in: 'card', frame: 'iconNew/ui_moneyIcon2.png' }),
  moneyLabel3: label(416, 98, { in: 'card', anchor: [0, 0.5], fontSize: 22 }),
  logoutBtn: button(280, 42, {
    in: 'card',
    frame: 'btnNew/ui_btn2_1.png',
    size: [170, 54],
    text: '退出登录',
  }),
})
