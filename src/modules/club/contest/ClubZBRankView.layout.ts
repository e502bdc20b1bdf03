import { image, label, layout } from '../../../ui/layout/layout'

const ROW_HEIGHT = 46
const y = (row: number) => 274 - ROW_HEIGHT * row
const heading = (row: number, text: string) => label(88, y(row), { color: 0x64312c, text })
/** A guild among those of equal rank. Columns count from the left. */
const club = (row: number, column: number, count: number) =>
  label(540 + (column - (count + 1) / 2) * (800 / Math.max(count, 4)), y(row), {
    fontSize: count > 4 ? 18 : row === 1 ? 26 : 20,
    maxWidth: count > 4 ? 92 : 180,
  })
const stripe = (row: number) => image(480, y(row), { outPic: 'ui_clubImg1.png', size: [912, ROW_HEIGHT] })

/** From the winner down to the guilds that were eliminated first. */
export const clubZBRankView = layout('clubZBRankView.ExportJson', [960, 300], {
  tipLabel: label(480, 272, { fontSize: 18, color: 0x795547, text: '上届争霸名次' }),
  winnerBg: image(480, y(1), { frame: 'plate/chosen.png', size: [912, ROW_HEIGHT] }),
  stripe3: stripe(3),
  stripe5: stripe(5),
  rankLevelDesc1: heading(1, '冠军'),
  rankLevelDesc2: heading(2, '亚军'),
  rankLevelDesc3: heading(3, '四强'),
  rankLevelDesc4: heading(4, '八强'),
  rankLevelDesc5: heading(5, '十六强'),
  rankClubName1: club(1, 1, 1),
  rankClubName2: club(2, 1, 1),
  rankClubName3: club(3, 1, 2),
  rankClubName4: club(3, 2, 2),
  rankClubName5: club(4, 1, 4),
  rankClubName6: club(4, 2, 4),
  rankClubName7: club(4, 3, 4),
  rankClubName8: club(4, 4, 4),
  rankClubName9: club(5, 1, 8),
  rankClubName10: club(5, 2, 8),
  rankClubName11: club(5, 3, 8),
  rankClubName12: club(5, 4, 8),
  rankClubName13: club(5, 5, 8),
  rankClubName14: club(5, 6, 8),
  rankClubName15: club(5, 7, 8),
  rankClubName16: club(5, 8, 8),
})
