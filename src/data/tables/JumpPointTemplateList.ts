import { gameData } from '../../core/app'
import type { ByteArray } from '../../core/ByteArray'
import { getPointDistance } from '../../core/utils/points'
import type { Point } from '../../platform/engine/EngineNode'
import { JumpPointTemplateInfo } from './JumpPointTemplateInfo'
import { OrderedTemplateList } from './OrderedTemplateList'

export class JumpPointTemplateList extends OrderedTemplateList<typeof JumpPointTemplateInfo> {
  constructor() {
    super(JumpPointTemplateInfo)
  }

  override init(data: ByteArray) {
    this.recordsInOrder.length = 0
    super.init(data)
  }

  getInfo(id: number) {
    return this.recordsInOrder.findLast((jump) => jump.id === id)
  }
  /** Returns the first jump point of the current map within the distance, in the order of the table. */
  getJumpPointNear(pos: Point, distance: number) {
    return this.recordsInOrder.find(
      (jump) => jump.mapId === gameData.currentMapId && getPointDistance(jump.startPos, pos) < distance,
    )
  }
}
