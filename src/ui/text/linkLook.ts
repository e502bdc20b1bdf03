import { gameData } from '../../core/app'
import type { TriggerInfo } from '../../data/triggers/TriggerInfo'
import { COLORTYPE } from '../../data/types/ColorType'
import { TRIGGEREVENTTYPE } from '../../data/types/TriggerEventType'

interface Named {
  getName(): string
  getQuality(): number
}

/** Returns the text and the color of a link in a rich text. */
export function linkLook({ type, eventType, text, params }: TriggerInfo) {
  const { common, itemCommonTigger, checkPlayerEquipCommonTigger } = TRIGGEREVENTTYPE
  const [entry = 0, , , templateId = 0] = params
  const known: Named | undefined = gameData.clickInfo.getInfo(entry)
  const color = known ? COLORTYPE.getColorByQuality(known.getQuality()) : COLORTYPE.green
  if (type === common && eventType === itemCommonTigger) return { text: known ? `[${known.getName()}]` : '', color }
  if (type === common && eventType === checkPlayerEquipCommonTigger) {
    const template = gameData.templates.itemTemplateList.getItem(templateId)
    if (!template) return { text: '', color: COLORTYPE.green }
    return { text: `[${template.name}]`, color: COLORTYPE.getColorByQuality(template.quality) }
  }
  return { text, color, underlined: true }
}

export const isPictureLink = ({ type, eventType }: TriggerInfo) =>
  type === TRIGGEREVENTTYPE.common && eventType === TRIGGEREVENTTYPE.richLabelImgCommonTigger
