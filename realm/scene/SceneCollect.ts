import { writeFrame } from '../../src/core/net/frames'
import type { CollectTemplateInfo } from '../../src/data/tables/CollectTemplateInfo'
import { CollectsAnswer } from '../../src/net/scene/thingMessages'
import type { Encoder } from './Crowd'
import { nextId } from './ids'

/** Something that can be gathered. */
export class SceneCollect {
  readonly collectId = nextId()

  constructor(
    readonly template: CollectTemplateInfo,
    public x: number,
    public y: number,
  ) {}
}

export const collectEncoder: Encoder<SceneCollect> = {
  show: (collects) => [
    writeFrame(CollectsAnswer, {
      collects: collects.map(({ collectId, template, x, y }) => ({
        collectId,
        point: { warState: 0, templateId: template.id, x, y },
      })),
    }),
  ],
  hide: (collects) => [
    writeFrame(CollectsAnswer, { collects: collects.map(({ collectId }) => ({ collectId, point: undefined })) }),
  ],
}
