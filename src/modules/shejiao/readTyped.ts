import { sayText } from '../../core/say'
import { LONGEST_PRIVATE_LINE } from '../../data/types/ChannelType'
import type { InputLabelController } from '../../ui/inputs/InputLabelController'

/** Returns the typed text without spaces. If it cannot be sent, returns `undefined` and a message says why. */
export function readTyped(input: InputLabelController) {
  const written = input.getString()
  const text = written.replace(/\s/g, '')
  if (written.length > LONGEST_PRIVATE_LINE) sayText('chatPanel.sendTip6')
  else if (!text) sayText('chatPanel.sendTip1')
  else return text
  return undefined
}
