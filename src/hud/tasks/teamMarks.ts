import { gameData } from '../../core/app'
import type { TeamMemberInfo } from '../../data/team/TeamMemberInfo'
import { COMPANY_GAIN } from '../../data/team/teamRules'
import { COLORTYPE } from '../../data/types/ColorType'
import type { NxLabel } from '../../ui/display/NxLabel'
import type { NxSprite } from '../../ui/display/NxSprite'
import { legibleColor } from '../../ui/text/legibleColor'

/** Shows the bonus that the team gains by staying together. */
export function showTeamGain(picture: NxSprite) {
  const gain = COMPANY_GAIN * (gameData.teamInfo.sameMapCount - 1)
  picture.setFrame(`number/percentImg${gain}.png`)
}

/** Shows whether a place in the team is taken. */
export function showTeamPlace(picture: NxSprite, isTaken: boolean) {
  picture.setFrame(isTaken ? 'iconNew/roleIcon1.png' : 'iconNew/roleIcon0.png')
}

/** Shows whether a member is near. `textColor` is the label's usual color, to stay legible on its ground. */
export function showWhereabouts(
  label: NxLabel,
  { isOnline, mapId }: Pick<TeamMemberInfo, 'isOnline' | 'mapId'>,
  textColor: number,
) {
  const isNear = mapId === gameData.currentMapId
  const [text, color] = !isOnline
    ? ['离线', COLORTYPE.lightGray]
    : isNear
      ? ['附近', COLORTYPE.green]
      : ['远离', COLORTYPE.red]
  label.setString(text)
  label.setColor(legibleColor(color, textColor))
}
