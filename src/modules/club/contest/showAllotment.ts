import { gameData } from '../../../core/app'
import type { NxImageButton } from '../../../ui/display/NxImageButton'
import { setNxBtnEnabled } from '../../../ui/display/setNxBtnEnabled'

/** Shows on a button whether awards for this many wins are left to distribute. */
export function showAllotment(button: NxImageButton, wins: number) {
  const isFree = gameData.clubActivityInfo.freePlaces(wins).length > 0
  button.setCaption(isFree ? '分配' : '已分配')
  setNxBtnEnabled(button, isFree)
}
