import type { RoleInfo } from '../../data/player/RoleInfo'
import { ICONPATHTYPE } from '../../data/types/IconPathType'
import type { NxLabel } from '../display/NxLabel'
import type { NxSprite } from '../display/NxSprite'

const GAP = 5

/**
 * Shows the name of a role, behind its rank if there is one, and centres both together. Both anchors must be at the
 * left.
 */
export function showRankedName(
  { roleName, touXian }: Pick<RoleInfo, 'roleName' | 'touXian'>,
  rank: NxSprite,
  name: NxLabel,
  middle: number,
) {
  name.setString(roleName)
  rank.setVisible(touXian !== 0)
  if (touXian) rank.setFrame(ICONPATHTYPE.getTouxian(touXian))
  const rankWidth = touXian ? rank.width + GAP : 0
  rank.setPositionX(middle - (rankWidth + name.width) / 2)
  name.setPositionX(rank.x + rankWidth)
}
