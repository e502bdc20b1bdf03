import { app } from '../../core/app'
import type { GateTemplateInfo } from '../../data/tables/GateTemplateInfo'
import { COLORTYPE } from '../../data/types/ColorType'
import type { Point, Size } from '../../platform/engine/EngineNode'

/** Creates a mark on the picture of a map. */
export function newMark(frame: string, { x, y }: Readonly<Point>) {
  const mark = app.uiFactory.newNxSprite()
  mark.setFrame(frame)
  mark.setPosition(x, y)
  return mark
}

/** Creates a mark with the name of the map behind the gate. The name stays inside the picture. */
export function newGateMark(gate: GateTemplateInfo, point: Readonly<Point>, { width }: Size) {
  const mark = newMark('iconNew/ui_transferDoor.png', point)
  const name = mark.addChild(app.uiFactory.newNxLabel(18))
  name.setColor(COLORTYPE.white)
  name.enableOutline()
  name.setString(gate.getMapName())
  const middle = Math.min(Math.max(point.x, name.width / 2), width - name.width / 2)
  name.setPosition(mark.width / 2 + middle - point.x, -8)
  return mark
}
