import { BAGTYPE } from '../src/data/bag/BagType'
import { row } from '../src/data/tables/templateFile'
import { BagItemsAnswer, ItemChange } from '../src/net/bag/bagMessages'
import type { TestClient } from './client'

export type ReceivedItem = Partial<ItemChange> & { id: number; templateId: number }

/** Sends items from the server, worn ones unless they name another bag, and waits until the windows are updated. */
export function receiveItems(client: TestClient, ...items: ReceivedItem[]) {
  client.receive(BagItemsAnswer, {
    items: items.map(({ id, ...change }) => ({
      id,
      change: row(ItemChange, { bagType: BAGTYPE.worn, count: 1, cellIndex: id, ...change }),
    })),
  })
  client.tick(20)
}
/** Removes items from their bags, and waits until the windows are updated. */
export function loseItems(client: TestClient, ...ids: number[]) {
  client.receive(BagItemsAnswer, { items: ids.map((id) => ({ id, change: undefined })) })
  client.tick(20)
}
