import { emptySign, image, node, popup, tileContainer } from '../layout/layout'

export const rankTablePanel = popup('rankTablePanel.ExportJson', [880, 550], '', {
  headBg: image(440, 468, { frame: 'plate/foot.png', size: [796, 40] }),
  heads: node(40, 468, {}),
  scrollView__1: tileContainer(40, 79, { size: [825, 369] }),
  ...emptySign(440, 244, 'noTeamImg.png', '暂无排名'),
  ownLine: image(440, 74, { frame: 'boardNew/ui_board53.png', size: [796, 4] }),
})
