import type { EngineNode } from './engine/EngineNode'

/** Plays one of its animations; the first call waits until the files are there. */
export interface BoneAnimation extends EngineNode {
  play(animation: string, loop?: boolean): void
  dispose(): void
}

/** Figures moved by bones, as native engines play them. Pages have none: whoever wants one has a picture instead. */
export interface BoneAnimations {
  /** `onEvent` hears "loaded" and the events of single frames. */
  newArmature(name: string, onEvent: (event: string) => void): BoneAnimation
  newSkeleton(name: string): BoneAnimation
}
