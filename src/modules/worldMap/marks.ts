import { app } from '../../core/app'
import type { GateTemplateInfo } from '../../data/tables/GateTemplateInfo'
import { COLORTYPE } from '../../data/types/ColorType'
import type { Point } from '../../platform/engine/EngineNode'

/** Something on the picture of a map. */
export function newMark(frame: string, { x, y }: Readonly<Point>) {
  const mark = app.uiFactory.newNxSprite()
  mark.setFrame(frame)
  mark.setPosition(x, y)
  return mark
}

/** With the name of the map behind it. */
export function newGateMark(gate: GateTemplateInfo, point: Readonly<Point>) {
  const mark = newMark('iconNew/ui_transferDoor.png', point)
  const name = mark.addChild(app.uiFactory.newNxLabel(18))
  name.setColor(COLORTYPE.white)
  name.enableOutline()
  name.setString(gate.getMapName())
  name.setPosition(mark.width / 2, -8)
  return mark
}
