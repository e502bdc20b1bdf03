import { reportOnce } from '../../core/log'
import { FACES } from '../../data/chat/ChatFaceInfo'
import { GUARD } from '../../data/chat/links'
import { TriggerInfo } from '../../data/triggers/TriggerInfo'
import { COLORTYPE } from '../../data/types/ColorType'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'

/** A part of a rich text: words, a link that runs a trigger, or a chat face by its index. */
export type Markup = { text: string; color?: number | undefined } | { trigger: TriggerInfo } | { face: number }

const { triggerPattern, colorPattern, facePattern, faceCodeList } = COMMONSTATICTYPE
const anyMark = new RegExp([triggerPattern, colorPattern, facePattern].map(({ source }) => source).join('|'), 'gs')

/** Parses [0xff7200]colors[-], {9$902$…} links and #aa faces. Invalid markup stays as it is written. */
export function parseMarkup(source: string, color?: number): Markup[] {
  const marks: Markup[] = []
  let end = 0
  const addText = (from: number, to: number) => {
    const text = source.slice(from, to).replaceAll(GUARD, '')
    if (text) marks.push({ text, color })
  }
  for (const { 0: found, index } of source.matchAll(anyMark)) {
    const read = readMark(found)
    if (!read) continue
    addText(end, index)
    marks.push(...read)
    end = index + found.length
  }
  addText(end, source.length)
  return marks
}

function readMark(found: string): Markup[] | undefined {
  if (found.startsWith('[')) return parseMarkup(found.slice(10, -3), COLORTYPE.hexToColor(found.slice(3, 9)))
  if (found.startsWith('#')) {
    const face = faceCodeList.indexOf(found.slice(1))
    // There are more codes than faces.
    return face < 0 || face >= FACES ? undefined : [{ face }]
  }
  try {
    return [{ trigger: new TriggerInfo().initWithString(found.slice(1, -1)) }]
  } catch (error) {
    reportOnce('Link in a rich text', error)
    return undefined
  }
}
