import { ICONPATHTYPE } from '../../data/types/IconPathType'
import type { NxLabel } from '../display/NxLabel'
import type { NxSprite } from '../display/NxSprite'

interface Room {
  /** x of a name behind a rank. */
  ranked: number
  /** x of a name without a rank. */
  plain: number
  right: number
}

/** Shows the name of a player in a list, behind the rank if there is one. All names of a list are aligned. */
export function showNameInRow(name: string, touxian: number, rank: NxSprite, label: NxLabel, room: Room) {
  rank.setVisible(touxian !== 0)
  if (touxian) rank.setFrame(ICONPATHTYPE.getTouxian(touxian))
  const x = touxian ? room.ranked : room.plain
  label.setPositionX(x)
  label.setMaxWidth(room.right - x)
  label.setString(name)
}
