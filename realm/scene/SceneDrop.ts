import { writeFrame } from '../../src/core/net/frames'
import { DropsEnterAnswer, DropsLeaveAnswer } from '../../src/net/scene/thingMessages'
import type { Encoder } from './Crowd'
import { nextId } from './ids'

/** An item on the ground. */
export class SceneDrop {
  readonly dropId = nextId()

  constructor(
    readonly templateId: number,
    readonly count: number,
    /** 0 = anyone may take it. */
    public ownerId: number,
    /** Members of this team may take it too. 0 = none. */
    public teamId: number,
    public x: number,
    public y: number,
  ) {}
}

export const dropEncoder: Encoder<SceneDrop> = {
  show: (drops) => [writeFrame(DropsEnterAnswer, { drops: [...drops] })],
  hide: (drops) => [writeFrame(DropsLeaveAnswer, { dropIds: drops.map(({ dropId }) => dropId) })],
}
