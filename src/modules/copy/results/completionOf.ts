import { gameData } from '../../../core/app'
import { getDotValue } from '../../../core/utils/numberTexts'
import type { CopyNewExitRewardInfo } from '../../../data/copy/CopyNewExitRewardInfo'
import { MAX_STARS } from '../../../data/copy/copyRules'
import { COPYTYPE } from '../../../data/types/CopyType'

interface Line {
  caption: string
  value: string | number
  icon?: string
}
/** The results of a victory besides the rewards. */
export interface Completion {
  /** `undefined` for dungeons without a rating. */
  stars?: number
  lines: readonly [Line, Line]
  /** The heading above the rewards. */
  heading: string
}

const timeText = (seconds: number) => gameData.serverTime.secondsToMinSecStr(seconds)
/** Returns the floor of the mission, or the first floor if the table lacks the mission. */
function layerText({ copyId, missionId }: CopyNewExitRewardInfo) {
  const index = COPYTYPE.getCopyTemplate(copyId)?.getMissionIndexById(missionId) ?? 0
  return `第${Math.max(0, index) + 1}层`
}

const completions: Readonly<Record<number, (result: CopyNewExitRewardInfo) => Completion>> = {
  [COPYTYPE.COPY_LONG_WEN]: ({ value2, value3 }) => ({
    lines: [
      { caption: '龙纹精华：', value: value2, icon: 'iconNew/ui_jinghua.png' },
      { caption: '获得魔晶：', value: value3, icon: 'iconNew/yi_mojing.png' },
    ],
    heading: '获得龙纹：',
  }),
  [COPYTYPE.COPY_BAPT]: ({ value1, value2 }) => ({
    stars: MAX_STARS,
    lines: [
      { caption: '通关时间：', value: value1 },
      { caption: '获得经验：', value: getDotValue(value2) },
    ],
    heading: '获得道具：',
  }),
  [COPYTYPE.COPY_HORSE]: ({ value1, value2 }) => ({
    stars: MAX_STARS,
    lines: [
      { caption: '击杀盗贼：', value: value1 },
      { caption: '剩余物资：', value: value2 },
    ],
    heading: '道具奖励：',
  }),
  [COPYTYPE.COPY_WYMS]: (result) => ({
    stars: result.value2,
    lines: [
      { caption: '通关时间：', value: timeText(result.value4) },
      { caption: '通关层数：', value: layerText(result) },
    ],
    heading: '获得道具：',
  }),
  [COPYTYPE.COPY_SHILIAN]: ({ value2, value3, value4 }) => ({
    stars: value3,
    lines: [
      { caption: '通关时间：', value: timeText(value4) },
      { caption: '获得经验：', value: getDotValue(value2) },
    ],
    heading: '获得道具：(未拾取道具已通过邮件发送)',
  }),
}

/** Returns `undefined` for dungeons that only report the victory. */
export const completionOf = (result: CopyNewExitRewardInfo) => completions[result.copyId]?.(result)
