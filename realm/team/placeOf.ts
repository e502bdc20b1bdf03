import { keepForRoles } from '../Role'

/** 望江镇, where everybody begins. */
const TOWN = 9000

/** Where a role stands; whatever leads it elsewhere changes this. */
export const placeOf = keepForRoles(() => ({ mapId: TOWN, x: 840, y: 600 }))
