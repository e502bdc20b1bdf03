import type { NxLabel } from '../display/NxLabel'
import type { NxSprite } from '../display/NxSprite'

/** The first places of a ranking have a medal instead of their number. */
export const MEDALS = 3

/** A place of a ranking. Behind the last one that is told, players only read how far it goes: 50+. */
export function showPlace(place: number, medal: NxSprite, number: NxLabel, lastTold = Number.POSITIVE_INFINITY) {
  if (place >= 1 && place <= MEDALS) medal.loadOutPic(`rank_itemIcon${place}.png`)
  else number.setString(place > lastTold ? `${lastTold}+` : place)
}
