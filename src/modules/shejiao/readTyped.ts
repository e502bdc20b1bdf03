import { sayText } from '../../core/say'
import type { InputLabelController } from '../../ui/inputs/InputLabelController'

const LONGEST = 120

/** What the player has written, without its blanks. Nothing if it can't be sent, and he is told why. */
export function readTyped(input: InputLabelController) {
  const written = input.getString()
  const text = written.replace(/\s/g, '')
  if (written.length > LONGEST) sayText('chatPanel.sendTip6')
  else if (!text) sayText('chatPanel.sendTip1')
  else return text
  return undefined
}
