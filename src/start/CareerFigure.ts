import { app } from '../core/app'
import type { EngineNode, Point } from '../platform/engine/EngineNode'

/** By career. */
const skeletons = ['', 'qiang', 'paonan', 'gong']

export const portraitOf = (career: number) => `loginView/ui_createRoleFigure${career}.png`

/** A career's hero on the panel of a new role: moving where the engine can, else a portrait. */
export class CareerFigure {
  private readonly figure

  /** `feet` is where the figure stands. */
  constructor(container: EngineNode, career: number, feet: Point) {
    this.figure = newSkeleton(career) ?? newPortrait(career)
    this.figure.setPosition(feet.x, feet.y)
    container.addChild(this.figure)
  }

  setVisible(visible: boolean) {
    this.figure.setVisible(visible)
  }
  dispose() {
    this.figure.dispose()
  }
}

function newSkeleton(career: number) {
  const figure = app.uiFactory.newSpine(skeletons[career] ?? '')
  figure?.play('animation', true)
  return figure
}

function newPortrait(career: number) {
  const portrait = app.uiFactory.newNxSprite()
  portrait.setAnchorPoint(0.5, 0)
  portrait.loadOutPic(portraitOf(career))
  return portrait
}
