import type { NxLabel } from '../display/NxLabel'
import type { NxSprite } from '../display/NxSprite'

/** The first ranks have a medal instead of a number. */
export const MEDALS = 3

/** Shows a rank as a medal or a number. Ranks above `lastShown` are shown as, for example, 50+. */
export function showPlace(place: number, medal: NxSprite, number: NxLabel, lastShown = Number.POSITIVE_INFINITY) {
  if (place >= 1 && place <= MEDALS) medal.loadOutPic(`rank_itemIcon${place}.png`)
  else number.setString(place > lastShown ? `${lastShown}+` : place)
}
