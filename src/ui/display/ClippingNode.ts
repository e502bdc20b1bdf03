import { NxNode } from './NxNode'

/** A node whose children are neither drawn nor touchable outside its content size. */
export class ClippingNode extends NxNode {
  override setContentSize(width: number, height: number) {
    super.setContentSize(width, height)
    this.setClip({ x: 0, y: 0, width, height })
  }
}
