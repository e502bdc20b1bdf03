import { gameData } from '../../core/app'
import { COPYTYPE } from '../../data/types/CopyType'
import { MAPTYPE } from '../../data/types/MapType'
import type { Point } from '../../platform/engine/EngineNode'
import type { BasePanel } from '../../ui/panels/BasePanel'
import type { ScenePanelController } from '../ScenePanelController'
import { ClubWarcraftFollowPanel } from './battles/ClubWarcraftFollowPanel'
import { WarClubLeagueFollowPanel } from './battles/league/WarClubLeagueFollowPanel'
import { WarClubLeagueTeamFollowView } from './battles/league/WarClubLeagueTeamFollowView'
import { ManArenaFightFollowPanel } from './battles/ManArenaFightFollowPanel'
import { War2v2FollowView } from './battles/War2v2FollowView'
import { WarFightFollowPanel } from './battles/WarFightFollowPanel'
import { WarJianGeFollowView } from './battles/WarJianGeFollowView'
import { WarSportsFollowPanel } from './battles/WarSportsFollowPanel'
import { SceneBossLeftPanel } from './bosses/SceneBossLeftPanel'
import { ClubQuestionFollowPanel } from './dungeons/ClubQuestionFollowPanel'
import { CopyBaptFollowView } from './dungeons/CopyBaptFollowView'
import { CopyCommonFollowPanel } from './dungeons/CopyCommonFollowPanel'
import { CopyExpFollowView } from './dungeons/CopyExpFollowView'
import { CopyHorseFollowView } from './dungeons/CopyHorseFollowView'
import { CopyShiLianFollowPanel } from './dungeons/CopyShiLianFollowPanel'
import { CopyWYMSFollowPanel } from './dungeons/CopyWYMSFollowPanel'

interface FollowPanelRow {
  isHere(): boolean
  panelClass: new (controller: ScenePanelController) => BasePanel
  /** Returns the place of its lower left corner. */
  place(): Point
}

const { COPY_LONG_WEN, COPY_EXP, COPY_BAPT, COPY_HORSE, COPY_XWJD, COPY_SHILIAN, COPY_WYMS, COPY_CLUBQUESTION } =
  COPYTYPE
const { WARSPORTS_ID, WAR2v2_ID, WARJIANGE_ID, WAR_CLUB_LEAGUR, MAN_ARENA, CLUB_ZHENGBA } = COPYTYPE
const { WARSPORTS_MAPIDLIST_READY, WARSPORTS_MAPIDLIST_FIGHT, WAR_CLUB_LEAGUE_MAPLST, WAR_CLUB_WARMAP } = MAPTYPE
const leagueCamps = WAR_CLUB_LEAGUE_MAPLST.filter((mapId) => mapId !== WAR_CLUB_WARMAP)

const inCopy = (copyId: number, mapIds?: readonly number[]) => () =>
  gameData.copyInfo.copyId === copyId && (!mapIds || mapIds.includes(gameData.currentMapId))
const inCommonCopy = () => COPYTYPE.isCommonCopy(gameData.copyInfo.copyId)
const atBosses = () => gameData.copyInfo.copyId === COPY_XWJD || MAPTYPE.isBossMap(gameData.currentMapId)
/** `depth` counts from the upper edge of the screen. */
const atEdge = (x: number, depth: number) => () => ({ x, y: gameData.screenHeight - depth })
const atTop = () => ({ x: gameData.screenWidth / 2 - 360, y: gameData.screenHeight - 100 })

/** The panels of dungeons, battles and maps of bosses. The first row that matches is used. */
export const followPanels: readonly FollowPanelRow[] = [
  {
    isHere: inCopy(WARSPORTS_ID, WARSPORTS_MAPIDLIST_READY),
    panelClass: WarSportsFollowPanel,
    place: atEdge(0, 455),
  },
  { isHere: inCopy(WARSPORTS_ID, WARSPORTS_MAPIDLIST_FIGHT), panelClass: WarFightFollowPanel, place: atTop },
  { isHere: inCopy(WAR2v2_ID), panelClass: War2v2FollowView, place: atEdge(0, 415) },
  { isHere: inCopy(WARJIANGE_ID), panelClass: WarJianGeFollowView, place: atEdge(0, 455) },
  { isHere: inCopy(WAR_CLUB_LEAGUR, leagueCamps), panelClass: WarClubLeagueTeamFollowView, place: atEdge(0, 290) },
  { isHere: inCopy(WAR_CLUB_LEAGUR, [WAR_CLUB_WARMAP]), panelClass: WarClubLeagueFollowPanel, place: atEdge(4, 415) },
  { isHere: inCopy(MAN_ARENA), panelClass: ManArenaFightFollowPanel, place: atTop },
  { isHere: inCopy(CLUB_ZHENGBA), panelClass: ClubWarcraftFollowPanel, place: atEdge(0, 400) },
  { isHere: inCopy(COPY_LONG_WEN), panelClass: CopyCommonFollowPanel, place: atEdge(4, 208) },
  { isHere: inCopy(COPY_EXP), panelClass: CopyExpFollowView, place: atEdge(0, 400) },
  { isHere: inCopy(COPY_BAPT), panelClass: CopyBaptFollowView, place: atEdge(0, 390) },
  { isHere: inCopy(COPY_HORSE), panelClass: CopyHorseFollowView, place: atEdge(0, 440) },
  { isHere: atBosses, panelClass: SceneBossLeftPanel, place: atEdge(4, 203) },
  { isHere: inCopy(COPY_SHILIAN), panelClass: CopyShiLianFollowPanel, place: atEdge(4, 422) },
  { isHere: inCopy(COPY_WYMS), panelClass: CopyWYMSFollowPanel, place: atEdge(4, 406) },
  { isHere: inCopy(COPY_CLUBQUESTION), panelClass: ClubQuestionFollowPanel, place: atEdge(0, 420) },
  { isHere: inCommonCopy, panelClass: CopyCommonFollowPanel, place: atEdge(4, 208) },
]
