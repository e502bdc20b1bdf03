import { gameData } from '../../core/app'
import { addToGroup } from './addToGroup'
import { KeyedTemplateList } from './KeyedTemplateList'
import { TimedActivityTemplateInfo } from './TimedActivityTemplateInfo'

/** The kind with a condition about a worn piece. */
const EQUIP = 1
/** The kind with a condition about an artifact. */
const SHENG_QI = 2

export class TimedActivityTemplateList extends KeyedTemplateList<typeof TimedActivityTemplateInfo> {
  private readonly byKind = new Map<number, TimedActivityTemplateInfo[]>()

  constructor() {
    super(TimedActivityTemplateInfo, ({ id }) => id)
  }

  protected override add(activity: TimedActivityTemplateInfo) {
    super.add(activity)
    addToGroup(this.byKind, activity.kind, activity)
  }

  getRecord(id: number) {
    return this.records.get(id)
  }
  getCurrentActivities(kind: number) {
    const now = gameData.serverTime.getServerTimeSec()
    return (this.byKind.get(kind) ?? []).filter(
      (activity) => activity.startTime <= now && now < activity.endTime && isOpen(activity) && !isOutgrown(activity),
    )
  }
}

function isOpen({ openKind, openValue }: TimedActivityTemplateInfo) {
  const { serverTime } = gameData
  if (openKind === 1) return serverTime.getOpenServerDay() >= openValue
  if (openKind === 2) return serverTime.getCreateAccountDay() >= openValue
  return openKind === 0
}

function isOutgrown({ kind, condition: [type, limit] }: TimedActivityTemplateInfo) {
  if (type === undefined || limit === undefined) return false
  if (kind === EQUIP) return (gameData.bagInfo.getEquipByPos(type)?.equipStage ?? -1) >= limit
  return kind === SHENG_QI && gameData.shengQiInfo.getLevel(type) >= limit
}
