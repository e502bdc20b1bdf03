import { AchievementState } from '../../data/tables/AchieveTemplateInfo'
import type { NxNode } from '../../ui/display/NxNode'
import type { NxSprite } from '../../ui/display/NxSprite'

/** Shows the button if the reward can be claimed, otherwise a mark with the reason. */
export function showClaim(flag: number, button: NxNode, mark: NxSprite, claimedMark: string) {
  const canClaim = flag === AchievementState.claimable
  button.setVisible(canClaim)
  mark.setVisible(!canClaim)
  mark.setFrame(flag === AchievementState.claimed ? claimedMark : 'flagNew/ui_notFinishFlag.png')
}
