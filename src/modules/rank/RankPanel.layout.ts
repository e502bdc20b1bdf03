import {
  button,
  emptySign,
  image,
  label,
  layout,
  listView,
  node,
  sprite,
  tileContainer,
  windowTitle,
} from '../../ui/layout/layout'

// From the left end of the rows: the middles of medal, name, career and guild, the left ends of title and name, and the
// right end of the value.
const place = 44
const title = 88
const name = 172
const career = 374
const guild = 508
const value = 705
const left = 351
const head = (x: number, text: string) => label(left + x, 619, { fontSize: 20, color: 0x795547, text })

export const rankPanel = layout('rankPanel.ExportJson', [1200, 720], {
  bg: sprite(600, 360, { outPic: 'mainPanelBg2.png' }),
  title: windowTitle('排行榜'),
  closeBtn: button(1095, 681, { frame: 'btnNew/ui_closeBtn.png' }),
  tabLayer: listView(96, 36, { size: [239, 603] }),

  sheet: image(715.5, 337.5, { frame: 'plate/sheet.png', size: [729, 603] }),
  headBg: image(715.5, 619, { frame: 'plate/foot.png', size: [723, 40] }),
  title1: head(place, '排行'),
  title2: head(name + 20, '角色名称'),
  title3: head(career, '职业'),
  title4: head(guild, '帮派名称'),
  title5: head(value - 50, '战力'),
  listView: tileContainer(left, 104, { size: [729, 494] }),
  ...emptySign(715.5, 338, 'noTeamImg.png', '暂无排名'),
  ownLine: image(715.5, 100, { frame: 'boardNew/ui_board53.png', size: [681, 4] }),
  selfItemLayer: node(left, 42, {}),
})

const cell = (x: number, maxWidth: number) => label(x, 27, { fontSize: 20, color: 0x795547, maxWidth })
export const rankItem = layout('rankItem.ExportJson', [729, 54], {
  bg: image(364.5, 27, { outPic: 'ui_clubImg1.png', size: [723, 54] }),
  effectBg: image(364.5, 27, { size: [723, 54], visible: false }),
  rankLabel: cell(place, 70),
  medal: sprite(place, 27, { scale: 0.75 }),
  touxianIcon: sprite(title, 27, { anchor: [0, 0.5] }),
  label1: label(name, 27, { anchor: [0, 0.5], fontSize: 20, color: 0x795547, maxWidth: 134 }),
  label2: cell(career, 110),
  label4: cell(guild, 130),
  label3: label(value, 27, { anchor: [1, 0.5], fontSize: 20, color: 0x795547, maxWidth: 128 }),
})
