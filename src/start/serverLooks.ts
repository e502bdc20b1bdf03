import { ServerState } from '../data/login/ServerState'
import { COLORTYPE } from '../data/types/ColorType'

const icon = (color: string) => `iconNew/ui_severState_${color}Icon.png`
const [green, orange, grey] = [icon('green'), icon('orange'), icon('gray')]

/** By state; other states have no mark of their own. */
export const serverIcons: Readonly<Record<number, string>> = {
  [ServerState.new]: green,
  [ServerState.recommended]: green,
  [ServerState.busy]: orange,
  [ServerState.normal]: orange,
  [ServerState.crowded]: orange,
  [ServerState.invitedOnly]: orange,
  [ServerState.maintenance]: grey,
}

/** What a list says of a state, and in which colour; without one the text keeps its own. */
export const serverLabels: Readonly<Record<number, { text: string; color?: number }>> = {
  [ServerState.new]: { text: '新服', color: COLORTYPE.green },
  [ServerState.busy]: { text: '火爆', color: COLORTYPE.red },
  [ServerState.recommended]: { text: '推荐', color: COLORTYPE.green },
  [ServerState.normal]: { text: '正常', color: COLORTYPE.green },
  [ServerState.maintenance]: { text: '维护', color: COLORTYPE.grayWhite },
  [ServerState.notOpen]: { text: '待开服' },
  [ServerState.crowded]: { text: '拥挤', color: COLORTYPE.orange },
  [ServerState.invitedOnly]: { text: '白名单', color: COLORTYPE.grayWhite },
}
