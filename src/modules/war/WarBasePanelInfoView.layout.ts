import { image, label, layout, mainButton, sideButton, sprite } from '../../ui/layout/layout'

const heading = (y: number) => label(38, y, { anchor: [0, 0.5], color: 0x64312c })
const line = (y: number) => image(231, y, { frame: 'boardNew/ui_board53.png', size: [430, 4] })

/** The right column on a battle's page, with rewards, time and rules. Its coordinates are relative to itself. */
export const warBasePanelInfoView = layout('warBasePanelInfoView.ExportJson', [470, 604], {
  sheet: sprite(231, 302.5, { outPic: 'ui_horseBg.png' }),
  titleImgBg: sprite(231, 534, {}),
  line0: line(474),
  txtTitle0: heading(430),
  line1: line(286),
  txtTitle1: heading(252),
  timeLabel: label(424, 252, { anchor: [1, 0.5], fontSize: 20 }),
  txtTitle2: heading(210),
  desInfoLabel: label(38, 188, { anchor: [0, 1], align: 'left', valign: 'top', box: [386, 0], fontSize: 20 }),
  rankBtn: sideButton(196, 57),
  joinBtn: mainButton(364, 57),
})
