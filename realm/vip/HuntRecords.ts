import type { DropBagTemplateInfo } from '../../src/data/tables/DropBagTemplateInfo'
import { MAX_RECORDS } from '../../src/data/vip/huntRules'
import { HuntRecordsAnswer } from '../../src/net/vip/huntMessages'
import type { Player } from '../Player'
import type { Role } from '../Role'

/** The latest finds of all players in one type of hunt. */
export class HuntRecords {
  /** Newest first. */
  private records: HuntRecordsAnswer['records'] = []
  private readonly readers = new WeakSet<Player>()

  constructor(private readonly kind: number) {}

  /** Sends the records, and later each new one. */
  send(player: Player) {
    this.readers.add(player)
    player.send(HuntRecordsAnswer, { kind: this.kind, records: this.records })
  }
  add({ realm, roleName }: Role, finds: readonly DropBagTemplateInfo[], time = realm.seconds) {
    const added = finds.map(({ templateId, count }) => ({ roleName, templateId, count, time }))
    this.records = [...added, ...this.records].slice(0, MAX_RECORDS)
    for (const player of realm.playersInGame) {
      if (this.readers.has(player)) player.send(HuntRecordsAnswer, { kind: this.kind, records: added })
    }
  }
}
