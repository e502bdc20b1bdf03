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
/** What the server says of a manual; only moves that it names change. */
interface JuexueUpdate {
  juexueId: number
  /** Towards the next stage. */
  juexueExp: number
  /** Each tenth step is a breakthrough. */
  juexueStage: number
  zhaoshi: readonly ZhaoshiInfo[]
}
interface JuexueItemInfo extends Omit<JuexueUpdate, 'zhaoshi'> {
  /** The learned moves, by their number. */
  zhaoshiList: ReadonlyMap<number, ZhaoshiInfo>
}

const NO_MANUAL = -1
/** The only one whose red dot also counts its moves. */
const WITH_MOVES = 1
const WITHOUT_CULTIVATION_DOT = [2, 3, 4]
const WITHOUT_MOVE_DOTS = 5
const MOVES = 19

/** The own player's martial-art manuals: how far each is cultivated, and its learned moves. */
export class JuexueInfo extends EventDispatcher {
  /** By manual. */
  readonly myJuexueList = new Map<number, JuexueItemInfo>()
  readonly stepRequest = new OneRequest()
  private steppedId = NO_MANUAL

  /** Asks for one stage or move of a manual; a second tap would pay for the next. */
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

  /** Kills practise moves, and are told in the same way as a step. One that has failed changes nothing at all. */
  private isPractice({ juexueId, juexueExp, juexueStage, zhaoshi }: JuexueUpdate) {
    const known = this.myJuexueList.get(juexueId)
    if (juexueExp !== known?.juexueExp || juexueStage !== known.juexueStage) return false
    const before = zhaoshi.map((move) => known.zhaoshiList.get(move.zhaoshi))
    const isLevelKept = zhaoshi.every(({ level }, i) => level === before[i]?.level)
    return isLevelKept && zhaoshi.some(({ count }, i) => count !== before[i]?.count)
  }

  // Red dots

  /** Whether the cultivation can go on now. */
  checkSingleXiulianRedDot(id: number) {
    const manual = this.myJuexueList.get(id)
    const player = gameData.selfPlayerInfo
    if (!manual || WITHOUT_CULTIVATION_DOT.includes(id)) return false
    const { xiulianTemplateList } = gameData.templates
    const next = xiulianTemplateList.getTempInfo(id, manual.juexueStage + 1)
    if (!next || player.level < (xiulianTemplateList.getTempInfo(id, 1)?.openLv ?? 0)) return false
    const [itemId = 0, count = 0] = next.cost
    const isBreakthrough = isMeridianLit(manual.juexueStage)
    return count <= (isBreakthrough ? gameData.bagInfo.getItemCountByTempId(itemId) : player.yueliNum)
  }
  /** Whether some move can be learned or raised now. */
  checkZhaoshiRedDot(id: number) {
    if (id !== WITH_MOVES) return false
    return Array.from({ length: MOVES }, (_, i) => i + 1).some((move) => this.checkSingleZhaoshiRedDot(id, move))
  }
  checkSingleZhaoshiRedDot(id: number, move: number) {
    const manual = this.myJuexueList.get(id)
    const template = gameData.templates.juexueTemplateList.getTempInfo(id, move)
    if (!manual || !template || id === WITHOUT_MOVE_DOTS) return false
    const level = (manual.zhaoshiList.get(move)?.level ?? 0) + 1
    const cost = template._zsNeedItem[level]
    if (!cost || level > template._maxLv) return false
    return gameData.bagInfo.getItemCountByTempId(cost.propId) >= cost.needCount
  }

  resetData() {
    this.startAnew(new JuexueInfo())
  }
}
