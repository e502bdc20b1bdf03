import { ICONPATHTYPE } from '../../data/types/IconPathType'
import type { NxLabel } from '../display/NxLabel'
import type { NxSprite } from '../display/NxSprite'

interface Room {
  /** Where the name begins behind a rank. */
  ranked: number
  /** Where it begins without one. */
  plain: number
  right: number
}

/** How a player of a list is called, behind his rank if he has one. Names of a list begin at the same places. */
export function showNameInRow(name: string, touxian: number, rank: NxSprite, label: NxLabel, room: Room) {
  rank.setVisible(touxian !== 0)
  if (touxian) rank.setFrame(ICONPATHTYPE.getTouxian(touxian))
  const x = touxian ? room.ranked : room.plain
  label.setPositionX(x)
  label.setMostWidth(room.right - x)
  label.setString(name)
}
