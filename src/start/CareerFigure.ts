import { app } from '../core/app'
import type { EngineNode, Point } from '../platform/engine/EngineNode'

/** By career: name of the skeleton, and its height above the given point. */
const skeletons: Readonly<Record<number, { name: string; rise: number }>> = {
  1: { name: 'qiang', rise: 62 },
  2: { name: 'paonan', rise: 57 },
  3: { name: 'gong', rise: 35 },
}
const SKELETON_SCALE = 0.7
/** All portraits end at the feet. */
const PORTRAIT_RISE = 62

export const portraitOf = (career: number) => `loginView/ui_createRoleFigure${career}.png`

/**
 * A career's hero on the panel for new roles. An animated figure where the engine supports it, otherwise a portrait.
 */
export class CareerFigure {
  private readonly figure

  constructor(container: EngineNode, career: number, mark: Point) {
    this.figure = newSkeleton(career, mark) ?? newPortrait(career, mark)
    container.addChild(this.figure)
  }

  setVisible(visible: boolean) {
    this.figure.setVisible(visible)
  }
}

function newSkeleton(career: number, { x, y }: Point) {
  const { name = '', rise = 0 } = skeletons[career] ?? {}
  const figure = app.uiFactory.newSpine(name)
  figure?.setPosition(x, y + rise)
  figure?.setScale(SKELETON_SCALE)
  figure?.play('animation', true)
  return figure
}

function newPortrait(career: number, { x, y }: Point) {
  const portrait = app.uiFactory.newNxSprite()
  portrait.setAnchorPoint(0.5, 0)
  portrait.setPosition(x, y + PORTRAIT_RISE)
  portrait.loadOutPic(portraitOf(career))
  return portrait
}
