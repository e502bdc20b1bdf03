import type { NxNode } from '../../../ui/display/NxNode'
import { BaseMoveEffecIconView } from '../BaseMoveEffecIconView'
import type { LocalIconController } from '../LocalIconController'

export interface MenuButton {
  picture: string
  x?: number
  y?: number
  /** What its red flag adds up. */
  kinds?: readonly number[]
  /** Another layer than that of the other icons. */
  container?: NxNode
  act(): void
}

/** A fixed button over the map, which the tables of icons do not know. */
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
