import { MAPTYPE } from '../../src/data/types/MapType'
import { keepForRoles } from '../Role'
import { arrivalOn } from './arrivalOn'

const { BORN_MAP_ID, CITY_MAP_ID } = MAPTYPE

/** Where a role is. Use `travel` to change the map. */
export const placeOf = keepForRoles(({ level }) => {
  const mapId: number = level > 1 ? CITY_MAP_ID : BORN_MAP_ID
  return { mapId, ...arrivalOn(mapId) }
})
