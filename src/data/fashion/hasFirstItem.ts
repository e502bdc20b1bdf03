import { gameData } from '../../core/app'

/** Whether the main bag covers the first row of a price, which is the one that counts. An empty price is never covered. */
export function hasFirstItem(rows: readonly (readonly number[])[] = []) {
  const [templateId, count = 0] = rows[0] ?? []
  return templateId !== undefined && gameData.bagInfo.getItemCountByTempId(templateId) >= count
}
