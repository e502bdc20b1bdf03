import { gameData } from '../../../core/app'
import { ClubJob } from '../../../data/club/ClubJob'
import { MODULETYPE } from '../../../data/types/ModuleType'
import { PANELTABTYPE } from '../../../data/types/PanelTabType'
import { becomePlayer } from '../../../gallery/becomePlayer'
import { specimen } from '../../../gallery/gallery'
import { openPage } from '../../../gallery/openPage'
import { ClubGongfaPanel } from './ClubGongfaPanel'

/** Opens the page with these skill levels, in the order of the skills. */
function open(level: number, clubContribution: number, ...levels: number[]) {
  becomePlayer({ clubId: 1, clubJob: ClubJob.member, level })
  const { clubInfo, selfPlayerInfo } = gameData
  Object.assign(selfPlayerInfo.moneyInfo, { clubContribution })
  openPage(ClubGongfaPanel, MODULETYPE.club, PANELTABTYPE.clubGongfa, PANELTABTYPE.clubGongfa)
  clubInfo.clubGongFaInfo(new Map(levels.map((level, i) => [clubInfo.gongfaAttrIdList[i] ?? 0, level])))
}
specimen('ClubGongfaPanel', 'some learned', () => open(80, 400, 12, 30, 7))
specimen('ClubGongfaPanel', 'nothing learned', () => open(300, 0))
specimen('ClubGongfaPanel', 'full', () => open(300, 99_999_999, 100, 99, 100))
