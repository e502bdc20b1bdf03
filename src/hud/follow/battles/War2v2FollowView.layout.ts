import { button, image, label, node } from '../../../ui/layout/layout'
import { caption, followLayout, value } from '../followNodes'

export const war2v2FollowPanel = followLayout('war2v2FollowPanel.ExportJson', 295, '双雄会', {
  ownCamp: node(48, 216, {}),
  txtName1: label(88, 230, { ...value, maxWidth: 130 }),
  txtName0: label(88, 202, { ...value, maxWidth: 130 }),
  line2: image(114.5, 178, { frame: 'boardNew/ui_board53.png', size: [195, 4] }),
  owerCaption: label(22, 156, { ...caption, text: '占领' }),
  txtOwen: label(66, 156, { ...value, maxWidth: 140 }),
  btnKill: button(114.5, 118, { frame: 'btnNew/ui_btn2_2.png', size: [140, 42], text: '立即前往', fontSize: 20 }),
  sandBoxes: node(46, 58, {}),
})
