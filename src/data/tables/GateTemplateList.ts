import { addToGroup } from './addToGroup'
import { GateTemplateInfo } from './GateTemplateInfo'
import { KeyedTemplateList } from './KeyedTemplateList'

export class GateTemplateList extends KeyedTemplateList<typeof GateTemplateInfo> {
  private readonly byMap = new Map<number, GateTemplateInfo[]>()

  constructor() {
    super(GateTemplateInfo, ({ id }) => id)
  }

  protected override add(gate: GateTemplateInfo) {
    super.add(gate)
    addToGroup(this.byMap, gate.mapId, gate)
  }

  getGateById(id: number) {
    return this.records.get(id)
  }
  getGateListByMapId(mapId: number) {
    return this.byMap.get(mapId)
  }

  /**
   * Returns the ids of the gates on the shortest way. If several ways are equally short, the order of the table
   * decides. Maps without a gate of their own cannot be reached.
   */
  find(fromMapId: number, toMapId: number): number[] | undefined {
    if (!this.byMap.has(fromMapId) || !this.byMap.has(toMapId)) return undefined
    const found = new Set<number>()
    const ways = [{ mapId: fromMapId, gates: [] as number[] }]
    // A breadth-first search: the list grows during the loop.
    for (const way of ways) {
      for (const { id, targetMapId } of this.byMap.get(way.mapId) ?? []) {
        if (found.has(targetMapId)) continue
        found.add(targetMapId)
        const gates = [...way.gates, id]
        if (targetMapId === toMapId) return gates
        ways.push({ mapId: targetMapId, gates })
      }
    }
    return undefined
  }
}
