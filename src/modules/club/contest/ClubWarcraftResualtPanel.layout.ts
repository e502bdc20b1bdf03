import { image, label, layout, mainButton, popup, sprite, tileContainer } from '../../../ui/layout/layout'

/** x of the columns, from the left end of the rows. */
const columnX = { rank: 52, title: 158, name: 280, kills: 410, deaths: 476, helps: 542, score: 684 }
const left = 25
const head = (x: number, text: string) => label(left + x, 466, { fontSize: 20, color: 0x795547, text })

/** The own row stands below the list. */
export const clubWarcraftResualtPanel = popup('clubWarcraftResualtPanel.ExportJson', [880, 550], '', {
  titleBg: sprite(440, 544, { outPic: 'jiesuan_back.png' }),
  titleImg: sprite(440, 547, {}),
  headBg: image(440, 466, { frame: 'plate/foot.png', size: [819, 40] }),
  head0: head(columnX.rank, '名次'),
  head1: head(columnX.title, '头衔'),
  head2: head(columnX.name, '玩家'),
  head3: head(columnX.kills, '击杀'),
  head4: head(columnX.deaths, '死亡'),
  head5: head(columnX.helps, '助攻'),
  head6: head(columnX.score, '积分'),
  scrollView__1: tileContainer(left, 158, { size: [831, 284] }),
  sureBtn: mainButton(440, 43),
})

const number = (x: number) => label(x, 31, { fontSize: 20 })
export const clubWarcraftResualtItem = layout('clubWarcraftResualtItem.ExportJson', [831, 65], {
  bg: image(6, 33, { anchor: [0, 0.5] }),
  rankIcon: sprite(columnX.rank, 31, {}),
  rankLabel: number(columnX.rank),
  titleIcon: sprite(columnX.title, 31, {}),
  nameLabel: label(columnX.name, 31, { fontSize: 20, maxWidth: 150 }),
  killNumLabel: number(columnX.kills),
  deadNumLabel: number(columnX.deaths),
  flagNumLabel: number(columnX.helps),
  scoreLabel: label(columnX.score + 16, 31, { anchor: [1, 0.5], fontSize: 20 }),
  otherScoreLabel: label(columnX.score + 22, 31, { anchor: [0, 0.5], fontSize: 20, color: 0x795547 }),
})
