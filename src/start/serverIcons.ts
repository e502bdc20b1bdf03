import { ServerState } from '../data/login/ServerState'

const icon = (color: string) => `iconNew/ui_severState_${color}Icon.png`
const green = icon('green')
const orange = icon('orange')
const gray = icon('gray')

/** By state. Other states have no icon. */
export const serverIcons: Readonly<Record<number, string>> = {
  [ServerState.new]: green,
  [ServerState.recommended]: green,
  [ServerState.busy]: orange,
  [ServerState.normal]: orange,
  [ServerState.crowded]: orange,
  [ServerState.invitedOnly]: orange,
  [ServerState.maintenance]: gray,
}
