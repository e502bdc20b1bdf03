import { button, image, layout, node, sprite, windowTitle } from '../../ui/layout/layout'

/** Seven cards next to each other, from edge to edge. */
const card = (day: number) =>
  button(159 + (day - 1) * 143, 514, { outPic: `sevenDay/sevenDayItemBg${day}.png`, size: [126, 250] })

/** The first seven days, and below them the selected gift. */
export const sevenDayPanel = layout('sevenDayPanel.ExportJson', [1200, 720], {
  bg: sprite(600, 360, { outPic: 'mainPanelBg2.png' }),
  titleLabel: windowTitle('七日登录'),
  closeBtn: button(1095, 681, { frame: 'btnNew/ui_closeBtn.png' }),
  sevenDayItem_1: card(1),
  sevenDayItem_2: card(2),
  sevenDayItem_3: card(3),
  sevenDayItem_4: card(4),
  sevenDayItem_5: card(5),
  sevenDayItem_6: card(6),
  sevenDayItem_7: card(7),
  chosenFrame: image(0, 514, { frame: 'plate/around.png', size: [134, 258] }),

  sevenDayBg: sprite(588, 204.5, { outPic: 'sevenDay/sevenDayBg.png' }),
  sheet: image(588, 236, { frame: 'plate/letter.png', size: [440, 126] }),
  awardPos: node(588, 236, {}),
  getBtn: button(588, 104, { outPic: 'sevenDay/sevenDayGetBtn.png', size: [200, 66] }),
  gotFlag: sprite(588, 104, { frame: 'flagNew/ui_hasGotFlag.png', visible: false }),
})
