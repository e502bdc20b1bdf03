import { NxNode } from './NxNode'

/** Children are neither drawn nor touched outside its content size. */
export class ClippingNode extends NxNode {
  override setContentSize(width: number, height: number) {
    super.setContentSize(width, height)
    this.setClip({ x: 0, y: 0, width, height })
  }
}
