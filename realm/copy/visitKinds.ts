import { COPYTYPE } from '../../src/data/types/CopyType'
import { ContestVisit } from '../war/ContestVisit'
import { LeagueVisit } from '../war/LeagueVisit'
import { PavilionVisit } from '../war/PavilionVisit'
import { SportsVisit } from '../war/SportsVisit'
import { BaptVisit } from './BaptVisit'
import { DungeonVisit } from './DungeonVisit'
import { ExpVisit } from './ExpVisit'
import { FloorVisit } from './FloorVisit'
import { HorseVisit } from './HorseVisit'
import { QuizVisit } from './QuizVisit'
import { TowerVisit } from './TowerVisit'
import { TrialVisit } from './TrialVisit'
import type { Visit } from './Visit'
import { VoidVisit } from './VoidVisit'

const kinds: Record<number, typeof Visit> = {
  [COPYTYPE.COPY_LONG_WEN]: TowerVisit,
  [COPYTYPE.COPY_EXP]: ExpVisit,
  [COPYTYPE.COPY_BAPT]: BaptVisit,
  [COPYTYPE.COPY_HORSE]: HorseVisit,
  [COPYTYPE.COPY_XWJD]: VoidVisit,
  [COPYTYPE.COPY_WYMS]: FloorVisit,
  [COPYTYPE.COPY_CLUBQUESTION]: QuizVisit,
  [COPYTYPE.COPY_SHILIAN]: TrialVisit,
  [COPYTYPE.WARJIANGE_ID]: PavilionVisit,
  [COPYTYPE.CLUB_ZHENGBA]: ContestVisit,
  [COPYTYPE.WARSPORTS_ID]: SportsVisit,
  [COPYTYPE.WAR_CLUB_LEAGUR]: LeagueVisit,
}

/** Returns the class for visits to this dungeon or battle. */
export const visitKindOf = (copyId: number) => kinds[copyId] ?? DungeonVisit
