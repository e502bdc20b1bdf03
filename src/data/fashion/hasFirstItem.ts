import { gameData } from '../../core/app'

/** Whether the main bag covers the first row of a price; the others do not count. An empty price is never covered. */
export function hasFirstItem(rows: readonly (readonly number[])[] = []) {
  const [templateId, count = 0] = rows[0] ?? []
  return templateId !== undefined && gameData.bagInfo.getItemCountByTempId(templateId) >= count
}
