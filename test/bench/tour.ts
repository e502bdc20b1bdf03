import { GCSystem } from 'pixi.js'
import { gameData } from '../../src/core/app'
import { MAPTYPE } from '../../src/data/types/MapType'
import type { Figure } from './figures'
import { PageClient } from './PageClient'

export async function measureTour(): Promise<Figure[]> {
  // By default, the renderer keeps unused pictures for a minute.
  Object.assign(GCSystem.defaultOptions, { gcMaxUnusedTime: 100, gcFrequency: 100 })
  const client = await PageClient.start()
  const stayInTown = async () => {
    await client.enterMap(MAPTYPE.CITY_MAP_ID)
    await client.rest()
    return client.pictureBytes
  }
  const before = await stayInTown()
  for (const mapId of gameData.templates.mapTemplateList.records.keys()) await client.enterMap(mapId)
  const after = await stayInTown()
  return [
    { name: 'Pictures in memory after a tour of all maps, times those before it', value: after / before, most: 1.05 },
  ]
}
