import { SECONDS } from '../../core/utils/times'
import type { TemplateRegistry } from '../tables/TemplateRegistry'
import { COSTTYPE } from '../types/CostType'
import { TASKTYPE } from '../types/TaskType'

// Shared by the window and the practice server

export const ESCORTS_A_DAY = 3
/** Seconds since the server's midnight, both ends included. Escorts pay double in these periods. */
export const doubleTimes = [
  { start: 16 * SECONDS.hour, end: 16.5 * SECONDS.hour, text: '16:00-16:30' },
  { start: 21.5 * SECONDS.hour, end: 22 * SECONDS.hour, text: '21:30-22:00' },
] as const
export const isDoubleAt = (secondsOfDay: number) =>
  doubleTimes.some(({ start, end }) => start <= secondsOfDay && secondsOfDay <= end)

/** Rates are in ten-thousandths. */
const WHOLE_RATE = 10_000

/** Returns price and reward of an escort at a player level. Index 0 is the cheapest. */
export function escortOffer(templates: TemplateRegistry, index: number, level: number) {
  const { costTemplateList, playerLevelTemplateList, taskTemplateList } = templates
  const task = taskTemplateList.getTask(TASKTYPE.HUSONGTASKS[index] ?? 0)
  const price = costTemplateList.getCostInfo(COSTTYPE.HUSONG_FIGURE_NUMS[index] ?? 0)
  const reward = costTemplateList.getCostInfo(COSTTYPE.HUSONG_COST[index] ?? 0)
  const normalExp = playerLevelTemplateList.getInfo(level)?.getExpByTaskType(task?.type ?? 0) ?? 0
  return {
    taskId: task?.id ?? 0,
    name: task?.title[0] ?? '',
    minLevel: task?.minLevel ?? 0,
    figureId: price?.value ?? 0,
    tokens: price?.value2 ?? 0,
    copper: reward?.value ?? 0,
    exp: (normalExp * (reward?.value2 ?? 0)) / WHOLE_RATE,
  }
}
