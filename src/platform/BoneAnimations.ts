import type { EngineNode } from './engine/EngineNode'

/** Plays one of its animations; the first call waits until the files are there. */
export interface BoneAnimation extends EngineNode {
  play(animation: string, loop?: boolean): void
  dispose(): void
}

/** Figures moved by bones, which only native engines play. In a browser their place is taken by pictures. */
export interface BoneAnimations {
  /** `onEvent` hears "loaded" and the events of single frames. */
  newArmature(name: string, onEvent: (event: string) => void): BoneAnimation
  newSkeleton(name: string): BoneAnimation
}
