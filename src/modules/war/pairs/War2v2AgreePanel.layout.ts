import { image, label, layout, mainButton, popup, tileContainer } from '../../../ui/layout/layout'

/** x of the columns, from the left end of the rows. */
const columnX = { name: 110, level: 268, club: 434, power: 596 }
const left = 93
const head = (x: number, text: string) => label(left + x, 458, { fontSize: 20, color: 0x795547, text })
const cell = (x: number, maxWidth = 0) => label(x, 22.5, { fontSize: 20, maxWidth })

export const war2v2AgreePanel = popup('war2v2AgreePanel.ExportJson', [880, 550], '双雄会邀请', {
  backPos: image(440, 289, { outPic: 'commonPanelBack0.png', size: [760, 386] }),
  headBg: image(440, 458, { frame: 'plate/foot.png', size: [752, 40] }),
  head0: head(columnX.name, '玩家'),
  head1: head(columnX.level, '等级'),
  head2: head(columnX.club, '帮派'),
  head3: head(columnX.power, '战力'),
  scrollLayer__1: tileContainer(left, 102, { size: [694, 334], spacing: 6 }),
  btnDo: mainButton(440, 54, { text: '接受邀请' }),
})

export const war2v2AgreeItem = layout('war2v2AgreeItem.ExportJson', [694, 45], {
  bgImg: image(347, 22.5, { outPic: 'ui_clubImg1.png', size: [694, 45] }),
  selectImg: image(347, 22.5, { frame: 'plate/chosen.png', size: [694, 45], visible: false }),
  txtName: cell(columnX.name, 190),
  txt_lv: cell(columnX.level),
  txt_club: cell(columnX.club, 190),
  txt_power: label(columnX.power + 50, 22.5, { anchor: [1, 0.5], fontSize: 20 }),
})
