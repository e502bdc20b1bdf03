import { MAPTYPE } from '../../src/data/types/MapType'
import { keepForRoles } from '../Role'
import { arrivalOn } from './arrivalOn'

const { BORN_MAP_ID, CITY_MAP_ID } = MAPTYPE

/** Where a role is. Only `travel` leads it to another map. */
export const placeOf = keepForRoles(({ level }) => {
  const mapId: number = level > 1 ? CITY_MAP_ID : BORN_MAP_ID
  return { mapId, ...arrivalOn(mapId) }
})
