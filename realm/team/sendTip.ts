import { TeamTipAnswer } from '../../src/net/team/teamMessages'
import type { Role } from '../Role'

/** Tells the player why a request about a team failed. `by` is the role that refused it. */
export function sendTip({ player }: Role, type: number | undefined, by?: Role) {
  if (type !== undefined) player?.send(TeamTipAnswer, { tip: { type, nickName: by?.roleName ?? '' } })
}
