import type { Point } from '../../platform/engine/EngineNode'

/** The name of a skill, which bursts in beside the own role. It comes from the `SceneEffectCache` and goes back there. */
export class SkillNamePopup {
  setSkillNameImage(_skillId: number) {}
  play(_point: Readonly<Point>) {}
  dispose() {}
}
