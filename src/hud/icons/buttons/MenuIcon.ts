import type { NxNode } from '../../../ui/display/NxNode'
import { BaseMoveEffecIconView } from '../BaseMoveEffecIconView'
import type { LocalIconController } from '../LocalIconController'

export interface MenuButton {
  picture: string
  x?: number
  y?: number
  /** The kinds of notices that its red dot counts. */
  kinds?: readonly number[]
  /** A layer other than the one of the other icons. */
  container?: NxNode
  act(): void
}

/** A fixed button over the map, without a row in the table of icons. */
export class MenuIcon extends BaseMoveEffecIconView {
  private readonly kinds: readonly number[]

  constructor(owner: LocalIconController, { picture, x = 0, y = 0, kinds = [], container, act }: MenuButton) {
    super(owner, picture, container)
    this.kinds = kinds
    this.setPosition(x, y)
    this.setCallback(act)
  }

  override getPopTypeLst() {
    return this.kinds
  }
}
