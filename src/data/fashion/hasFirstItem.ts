import { gameData } from '../../core/app'

/** Whether the main bag covers the first row of a price. Ignores all other rows. Returns false for an empty price. */
export function hasFirstItem(rows: readonly (readonly number[])[] = []) {
  const [templateId, count = 0] = rows[0] ?? []
  return templateId !== undefined && gameData.bagInfo.getItemCountByTempId(templateId) >= count
}
