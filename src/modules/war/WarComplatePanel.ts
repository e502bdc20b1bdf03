import { app, gameData } from '../../core/app'
import { getDotValue } from '../../core/utils/numberTexts'
import { COPYTYPE } from '../../data/types/CopyType'
import type { WarComplateInfo } from '../../data/war/WarComplateInfo'
import { PAID_FIGHTS } from '../../data/war/warRules'
import { onPress } from '../../ui/display/onPress'
import { ResultPanel } from '../../ui/panels/ResultPanel'
import { gains } from './gains'
import type { warCompetePanel } from './WarComplatePanel.layout'

const LIMIT_GAP = 5

interface Gain {
  caption: string
  icon: string
  value: number
  /** Shown behind the value when the daily limit is reached. */
  limit?: string
}
const { score, experience, chivalry, boundIngots } = gains

/** The result of a fight in the sports battle or the arena. After the arena, its window opens again. */
export class WarComplatePanel extends ResultPanel<typeof warCompetePanel> {
  private isFromArena = false

  constructor() {
    super('warCompetePanel.ExportJson')
    onPress(this.getChildByName('btn0'), () => this.dispose())
    this.openNext(() => {
      if (this.isFromArena) app.eventBus.announce(gameData.eventTypes.man_arena_show_panel)
    })
  }

  /** Replaces the previous result. */
  setData(result: WarComplateInfo) {
    const { warId, isWin } = result
    this.isFromArena = warId === COPYTYPE.MAN_ARENA
    this.getChildByName('flagImg').loadOutPic(isWin ? 'jieSuan/success.png' : 'jieSuan/failed.png')
    this.getChildByName('txtNote').setString(this.isFromArena ? arenaNote(result) : sportsNote(result))
    const shown = this.isFromArena ? arenaGains(result) : sportsGains(result)
    for (const place of [0, 1, 2] as const) this.showGain(place, shown[place])
    this.startClosing(this.getChildByName('btn0'))
  }
  private showGain(place: 0 | 1 | 2, gain: Gain | undefined) {
    const icon = this.getChildByName(`icon${place}`)
    const value = this.getChildByName(`txtValue${place}`)
    this.getChildByName(`txt${place}`).setString(gain?.caption ?? '')
    value.setString(gain ? getDotValue(gain.value) : '')
    icon.setVisible(gain !== undefined)
    if (gain) icon.setFrame(gain.icon)
    if (!place) return
    const limit = this.getChildByName(`txtValue${place}Max`)
    limit.setString(gain?.limit ?? '')
    limit.setPositionX(value.x + value.width + LIMIT_GAP)
  }
}

const sportsNote = ({ isWin, otherName }: WarComplateInfo) =>
  isWin ? `恭喜挑战${otherName}成功!` : `很遗憾挑战${otherName}失败!`
function sportsGains({ value1, value2, value3, value4 }: WarComplateInfo): Gain[] {
  const isPaid = value4 <= PAID_FIGHTS
  const limit = isPaid ? '' : '（已达今日获取上限）'
  return [
    { ...score, value: value1 },
    { ...experience, value: isPaid ? value2 : 0, limit },
    { ...chivalry, value: isPaid ? value3 : 0, limit },
  ]
}

/** Returns a place in the arena: the division and the rank. */
const placeText = (division: number, rank: number) => `${gameData.manArenaInfo.getDuanWeiStr(division)}第${rank}名`
const isNewBest = ({
  isWin,
  value1: rank,
  value2: bestRank,
  value7: division,
  value8: bestDivision,
}: WarComplateInfo) => isWin && (division > bestDivision || rank < bestRank)

function arenaNote(result: WarComplateInfo) {
  const { isWin, value1: rank, value2: bestRank, value3: rankBefore } = result
  const { value7: division, value8: bestDivision, value9: divisionBefore } = result
  const place = placeText(division, rank)
  if (!isWin) return `很遗憾挑战失败，排名依旧是${place}`
  if (isNewBest(result)) return `超过历史最佳（${placeText(bestDivision, bestRank)}），提升至${place}`
  if (division > divisionBefore || rank < rankBefore) return `挑战胜利，排名提升至${place}`
  return '挑战胜利，对手排名低于您，排名不变'
}
function arenaGains(result: WarComplateInfo): Gain[] {
  const all: Gain[] = [
    { ...experience, value: result.value4 },
    { ...chivalry, value: result.value5 },
    { ...boundIngots, value: isNewBest(result) ? result.value6 : 0 },
  ]
  return all.filter(({ value }) => value)
}
