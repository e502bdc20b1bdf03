import { app } from '../../../core/app'
import { COLORTYPE } from '../../../data/types/ColorType'
import { NxNode } from '../../display/NxNode'
import { legibleColor } from '../../text/legibleColor'
import type { EquipFacts } from './EquipFacts'
import { equipSections } from './equipSections'
import { GemSlotView } from './GemSlotView'

const WIDTH = 311
const FONT_SIZE = 20
const TITLE_GAP = 4
const SECTION_GAP = 12

/** The attributes of a piece of equipment in sections, from the origin down. */
export class EquipPropertiesView extends NxNode {
  constructor(facts: EquipFacts) {
    super()
    let y = 0
    const put = (part: NxNode, x = 0) => {
      part.setAnchorPoint(0, 1)
      part.setPosition(x, y)
      return this.addChild(part).height
    }
    for (const { title, lines, beside, gemSlots } of equipSections(facts)) {
      if (y) y -= SECTION_GAP
      y -= put(newTitle(title)) + TITLE_GAP
      if (beside?.lines.some(Boolean)) put(newText(beside.lines), beside.x)
      if (lines.length) y -= put(newText(lines))
      for (const slot of gemSlots ?? []) y -= put(new GemSlotView(slot, facts))
    }
    this.setContentSize(WIDTH, -y)
  }
}

function newTitle(text: string) {
  const label = app.uiFactory.newNxLabel(FONT_SIZE)
  label.setColor(legibleColor(COLORTYPE.yellow, COLORTYPE.white))
  label.setString(text)
  return label
}
function newText(lines: readonly string[]) {
  const label = app.uiFactory.newRichLabel(WIDTH, lines.join('\n'), COLORTYPE.grayBrown, FONT_SIZE)
  label.setNodeContentSize()
  return label
}
