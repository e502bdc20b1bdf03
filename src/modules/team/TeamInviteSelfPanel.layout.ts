import { emptySign, image, label, layout, mainButton, popup, sprite, tileContainer } from '../../ui/layout/layout'

/** x of the columns, from the left end of the rows. */
const columnX = { leader: 150, career: 334, level: 436, power: 548, target: 714 }
const left = 32.5
const head = (x: number, text: string) => label(left + x, 474, { fontSize: 20, color: 0x795547, text })
const cell = (x: number, maxWidth = 0) => label(x, 32.5, { fontSize: 20, maxWidth })

export const teamInviteSelfPanel = popup('teamInviteSelfPanel.ExportJson', [880, 550], '组队邀请', {
  headBg: image(440, 474, { frame: 'plate/foot.png', size: [815, 40] }),
  head0: head(columnX.leader, '队长'),
  head1: head(columnX.career, '职业'),
  head2: head(columnX.level, '等级'),
  head3: head(columnX.power, '战力'),
  head4: head(columnX.target, '目标'),
  scrollView__1: tileContainer(left, 94, { size: [815, 358] }),
  ...emptySign(440, 260, 'noTeamImg.png', '暂无邀请'),
  agreeBtn: mainButton(440, 58, { text: '同意入队' }),
})

export const teamInviteSelfItem = layout('teamInviteSelfItem.ExportJson', [815, 65], {
  bgImg: image(407.5, 32.5, { outPic: 'ui_clubImg1.png', size: [815, 65] }),
  selectIcon: image(407.5, 32.5, { frame: 'plate/chosen.png', size: [815, 65], visible: false }),
  touxianImg: sprite(columnX.leader - 90, 32.5, {}),
  nickName: cell(columnX.leader + 24, 140),
  playerJob: cell(columnX.career),
  levelLevel: cell(columnX.level),
  fightLabel: label(columnX.power + 50, 32.5, { anchor: [1, 0.5], fontSize: 20 }),
  aimLabel: cell(columnX.target, 180),
})
