import { gameData } from '../../core/app'
import { addToGroup } from './addToGroup'
import { KeyedTemplateList } from './KeyedTemplateList'
import { TimedActivityTemplateInfo } from './TimedActivityTemplateInfo'

/** The kind with a condition about a worn piece. */
const EQUIP = 1
/** The kind with a condition about an artifact. */
const SHENG_QI = 2

/** What decides from which day on an activity is open. */
const OpenKind = { always: 0, serverDay: 1, roleDay: 2 } as const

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
  if (openKind === OpenKind.serverDay) return serverTime.getOpenServerDay() >= openValue
  if (openKind === OpenKind.roleDay) return serverTime.getCreateAccountDay() >= openValue
  return openKind === OpenKind.always
}

function isOutgrown({ kind, condition: [type, limit] }: TimedActivityTemplateInfo) {
  if (type === undefined || limit === undefined) return false
  if (kind === EQUIP) return (gameData.bagInfo.getEquipByPos(type)?.equipStage ?? -1) >= limit
  return kind === SHENG_QI && gameData.shengQiInfo.getLevel(type) >= limit
}
