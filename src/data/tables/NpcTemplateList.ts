import type { ByteArray } from '../../core/ByteArray'
import { assert } from '../../core/log'
import { addToGroup } from './addToGroup'
import { KeyedTemplateList } from './KeyedTemplateList'
import { NpcTemplateInfo } from './NpcTemplateInfo'

export class NpcTemplateList extends KeyedTemplateList<typeof NpcTemplateInfo> {
  /** The NPCs at the start and the end of escorts. */
  readonly ESCORT_NPC_ID = 100510
  readonly ESCORT_SUBMIT_NPC_ID = 100309
  private readonly byMap = new Map<number, NpcTemplateInfo[]>()

  constructor() {
    super(NpcTemplateInfo, ({ templateId }) => templateId)
  }

  override init(data: ByteArray) {
    this.records.clear()
    this.byMap.clear()
    super.init(data)
  }
  protected override add(npc: NpcTemplateInfo) {
    super.add(npc)
    addToGroup(this.byMap, npc.mapId, npc)
  }

  getNpc(id: number) {
    return assert(this.records.get(id), 'npc数据不存在：{0}', id)
  }
  /** Returns the NPCs of a map that have a body. */
  getNpcsByMapId(mapId: number) {
    return this.byMap.get(mapId)?.filter(({ figureId }) => figureId !== 0)
  }
}
