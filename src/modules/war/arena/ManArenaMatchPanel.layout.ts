import { label, layout, sprite } from '../../../ui/layout/layout'

const name = (x: number) => label(x, 32, { fontSize: 26, color: 0xf3ebdf, shadow: true, maxWidth: 260 })

export const manArenaMatchPanel = layout('manArenaMatchPanel.ExportJson', [800, 360], {
  bg0: sprite(400, 180, { outPic: 'warClubLeagueMatchBack2.png' }),
  head1: sprite(130, 216, {}),
  head2: sprite(670, 216, { scale: [-1, 1] }),
  bg1: sprite(400, 216, { outPic: 'warClubLeagueMatchBack1.png' }),
  txtName1: name(130),
  txtName2: name(670),
  txtDuan: label(670, 0, { fontSize: 20, color: 0xf6dfa4 }),
})
