import { BAGTYPE } from '../src/data/bag/BagType'
import { row } from '../src/data/tables/templateFile'
import { BagItemsAnswer, ItemChange } from '../src/net/bag/bagMessages'
import type { TestClient } from './client'

export type ReceivedItem = Partial<ItemChange> & { id: number; templateId: number }

/** The server tells of items, worn ones unless they name another bag; the windows hear of them some frames later. */
export function receiveItems(client: TestClient, ...items: ReceivedItem[]) {
  client.receive(BagItemsAnswer, {
    items: items.map(({ id, ...change }) => ({
      id,
      change: row(ItemChange, { bagType: BAGTYPE.worn, count: 1, cellIndex: id, ...change }),
    })),
  })
  client.tick(20)
}
/** The server tells that they have left their bags. */
export function loseItems(client: TestClient, ...ids: number[]) {
  client.receive(BagItemsAnswer, { items: ids.map((id) => ({ id, change: undefined })) })
  client.tick(20)
}
