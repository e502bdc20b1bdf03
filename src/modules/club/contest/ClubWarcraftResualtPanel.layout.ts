import { image, label, layout, mainButton, popup, sprite, tileContainer } from '../../../ui/layout/layout'

/** x of the columns, from the left end of the rows. */
const [rank, title, name, kills, deaths, helps, score] = [52, 158, 280, 410, 476, 542, 684]
const left = 25
const head = (x: number, text: string) => label(left + x, 466, { fontSize: 20, color: 0x795547, text })

/** The own row stands below the list. */
export const clubWarcraftResualtPanel = popup('clubWarcraftResualtPanel.ExportJson', [880, 550], '', {
  titleBg: sprite(440, 544, { outPic: 'jiesuan_back.png' }),
  titleImg: sprite(440, 547, {}),
  headBg: image(440, 466, { frame: 'plate/foot.png', size: [819, 40] }),
  head0: head(rank, '名次'),
  head1: head(title, '头衔'),
  head2: head(name, '玩家'),
  head3: head(kills, '击杀'),
  head4: head(deaths, '死亡'),
  head5: head(helps, '助攻'),
  head6: head(score, '积分'),
  scrollView__1: tileContainer(left, 158, { size: [831, 284] }),
  sureBtn: mainButton(440, 43),
})

const number = (x: number) => label(x, 31, { fontSize: 20 })
export const clubWarcraftResualtItem = layout('clubWarcraftResualtItem.ExportJson', [831, 65], {
  bg: image(6, 33, { anchor: [0, 0.5] }),
  rankIcon: sprite(rank, 31, {}),
  rankLabel: number(rank),
  titleIcon: sprite(title, 31, {}),
  nameLabel: label(name, 31, { fontSize: 20, maxWidth: 150 }),
  killNumLabel: number(kills),
  deadNumLabel: number(deaths),
  flagNumLabel: number(helps),
  scoreLabel: label(score + 16, 31, { anchor: [1, 0.5], fontSize: 20 }),
  otherScoreLabel: label(score + 22, 31, { anchor: [0, 0.5], fontSize: 20, color: 0x795547 }),
})
