import { app, gameData } from '../../core/app'
import { FIGURETYPE } from '../../data/types/FigureType'
import { NxNode } from '../../ui/display/NxNode'
import { onPress } from '../../ui/display/onPress'
import { DailyRewardBox } from './DailyRewardBox'
import type { dailyLivenessView } from './DailyTabPanel.layout'
import { ZhouLiView } from './ZhouLiView'

const { DAILY_GERRN_SELETCT: green, DAILY_BULE_SELETCT: blue, DAILY_PURPLE_SELETCT: purple } = FIGURETYPE
const boxes = [
  { place: 1, ground: 2, glow: green },
  { place: 2, ground: 3, glow: green },
  { place: 3, ground: 4, glow: blue },
  { place: 4, ground: 5, glow: purple },
  { place: 5, ground: 6, glow: purple },
] as const
/** Fill of the bar in percent, for reaching a box and for being on the way to it. */
const steps = [
  { points: 30, before: 7, at: 13 },
  { points: 60, before: 26, at: 32 },
  { points: 90, before: 47, at: 60 },
  { points: 120, before: 66, at: 73 },
  { points: 150, before: 86, at: 100 },
]

/** The player's activity points of today and the boxes that they open. */
export class DailyLivenessView extends NxNode<typeof dailyLivenessView> {
  private readonly boxes: readonly DailyRewardBox[]

  constructor() {
    super('dailyLivenessView.ExportJson')
    const { dailyActivityInfo, eventTypes } = gameData
    const rewards = dailyActivityInfo.getLevelActivityRewards()
    this.boxes = boxes.flatMap(({ place, ground, glow }, i) => {
      const reward = rewards[i]
      if (!reward) return []
      this.getChildByName(`lbl_degree${place}`).setString(`${reward.needPoints}活跃`)
      const box = new DailyRewardBox(reward, glow, this.getChildByName(`hasflag${place}`))
      return this.getChildByName(`rewardbg${ground}`).addChild(box)
    })
    onPress(this.getChildByName('btn_addtime'), () => void app.itemUseTester.addOfflineTime())
    onPress(this.getChildByName('btn_date'), () => new ZhouLiView().show())
    this.listen(dailyActivityInfo, eventTypes.daily_activityRewardStateUpdate, this.showPoints)
    this.listen(dailyActivityInfo, eventTypes.daily_offlineTimeUpdate, this.showOfflineTime)
    this.showPoints()
    this.showOfflineTime()
  }

  private showPoints() {
    const { activity } = gameData.dailyActivityInfo
    this.getChildByName('lbl_curhuoyue').setString(activity)
    this.getChildByName('bar').setPercent(percentAt(activity))
    for (const box of this.boxes) box.update()
  }
  private showOfflineTime() {
    this.getChildByName('lable_time').setString(gameData.dailyActivityInfo.offlineTimeToString())
  }
}

function percentAt(activity: number) {
  if (activity <= 0) return 0
  const next = steps.find(({ points }) => activity <= points)
  if (!next) return 100
  return activity === next.points ? next.at : next.before
}
