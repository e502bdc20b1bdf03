import { app, gameData } from '../../core/app'
import { say } from '../../core/say'
import type { MapTemplateInfo } from '../../data/tables/MapTemplateInfo'
import { COLORTYPE } from '../../data/types/ColorType'

export const isLocked = ({ minLevel }: MapTemplateInfo) => gameData.selfPlayerInfo.level < minLevel

/** Travels to a map, unless the player's level is too low. */
export function travelTo(map: MapTemplateInfo) {
  if (isLocked(map)) say(app.languagePack.getText('worldmap.text1', map.minLevel), COLORTYPE.red)
  else app.eventBus.announce(gameData.eventTypes.trigger_flyToMap, map.mapId)
}
