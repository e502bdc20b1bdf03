import { gameData } from '../../core/app'
import { EventDispatcher } from '../../core/EventDispatcher'
import { OneRequest } from '../../core/OneRequest'
import { isMeridianLit } from './meridians'

interface ZhaoshiInfo {
  /** 1 to 19. */
  zhaoshi: number
  level: number
  /** Experience, in hundredths. */
  count: number
}
/** The server's update of a manual. Moves that are not in it stay as they are. */
interface JuexueUpdate {
  juexueId: number
  /** Experience towards the next stage. */
  juexueExp: number
  /** Every tenth stage is a breakthrough. */
  juexueStage: number
  zhaoshi: readonly ZhaoshiInfo[]
}
interface JuexueItemInfo extends Omit<JuexueUpdate, 'zhaoshi'> {
  /** Learned moves by number. */
  zhaoshiList: ReadonlyMap<number, ZhaoshiInfo>
}

const NO_MANUAL = -1
/** The only manual whose red dot includes its moves. */
const MANUAL_WITH_MOVE_DOTS = 1
// Manuals that never show one of their red dots
const MANUALS_WITHOUT_CULTIVATION_DOT = [2, 3, 4]
const MANUAL_WITHOUT_MOVE_DOTS = 5
const MAX_MOVES = 19

/** The own player's martial-arts manuals, with their stages and learned moves. */
export class JuexueInfo extends EventDispatcher {
  /** By manual id. */
  readonly myJuexueList = new Map<number, JuexueItemInfo>()
  readonly stepRequest = new OneRequest()
  private steppedId = NO_MANUAL

  /**
   * Sends a request for one stage or move of a manual. Ignores further taps until the answer, because they would pay
   * for the next one.
   */
  takeStep(juexueId: number, request: () => void) {
    this.stepRequest.send(() => {
      this.steppedId = juexueId
      request()
    })
  }

  updateJuexueInfo(manuals: readonly JuexueUpdate[]) {
    const answer = manuals.find(({ juexueId }) => juexueId === this.steppedId)
    if (answer && !this.isPractice(answer)) this.stepRequest.answered()
    for (const { zhaoshi, ...manual } of manuals) {
      const known = this.myJuexueList.get(manual.juexueId)?.zhaoshiList ?? []
      const zhaoshiList = new Map([...known, ...zhaoshi.map((move) => [move.zhaoshi, move] as const)])
      this.myJuexueList.set(manual.juexueId, { ...manual, zhaoshiList })
    }
    this.announce(gameData.eventTypes.playerInfo_updateJuexue, manuals.at(-1)?.juexueId ?? NO_MANUAL)
  }

  /**
   * Whether the update only reports practice: kills practise moves and cause the same message as a step. A failed step
   * changes nothing at all.
   */
  private isPractice({ juexueId, juexueExp, juexueStage, zhaoshi }: JuexueUpdate) {
    const known = this.myJuexueList.get(juexueId)
    if (juexueExp !== known?.juexueExp || juexueStage !== known.juexueStage) return false
    const before = zhaoshi.map((move) => known.zhaoshiList.get(move.zhaoshi))
    const isLevelKept = zhaoshi.every(({ level }, i) => level === before[i]?.level)
    return isLevelKept && zhaoshi.some(({ count }, i) => count !== before[i]?.count)
  }

  // Red dots

  /** Whether the player can continue the cultivation now. */
  checkSingleXiulianRedDot(id: number) {
    const manual = this.myJuexueList.get(id)
    const player = gameData.selfPlayerInfo
    if (!manual || MANUALS_WITHOUT_CULTIVATION_DOT.includes(id)) return false
    const { xiulianTemplateList } = gameData.templates
    const next = xiulianTemplateList.getTempInfo(id, manual.juexueStage + 1)
    if (!next || player.level < (xiulianTemplateList.getTempInfo(id, 1)?.openLv ?? 0)) return false
    const [itemId = 0, count = 0] = next.cost
    const isBreakthrough = isMeridianLit(manual.juexueStage)
    return count <= (isBreakthrough ? gameData.bagInfo.getItemCountByTempId(itemId) : player.yueliNum)
  }
  /** Whether the player can learn or raise a move now. */
  checkZhaoshiRedDot(id: number) {
    if (id !== MANUAL_WITH_MOVE_DOTS) return false
    return Array.from({ length: MAX_MOVES }, (_, i) => i + 1).some((move) => this.checkSingleZhaoshiRedDot(id, move))
  }
  checkSingleZhaoshiRedDot(id: number, move: number) {
    const manual = this.myJuexueList.get(id)
    const template = gameData.templates.juexueTemplateList.getTempInfo(id, move)
    if (!manual || !template || id === MANUAL_WITHOUT_MOVE_DOTS) return false
    const level = (manual.zhaoshiList.get(move)?.level ?? 0) + 1
    const cost = template._zsNeedItem[level]
    if (!cost || level > template._maxLv) return false
    return gameData.bagInfo.getItemCountByTempId(cost.propId) >= cost.needCount
  }

  resetData() {
    this.resetTo(new JuexueInfo())
  }
}
