import type { EngineNode } from './engine/EngineNode'

/** A skeletal animation. The first `play` takes effect when the files are loaded. */
export interface BoneAnimation extends EngineNode {
  play(animation: string, loop?: boolean): void
  dispose(): void
}

/** Creates skeletal animations, which only native engines have. Browsers show pictures instead. */
export interface BoneAnimations {
  /** `onEvent` receives "loaded" and the events of single frames. */
  newArmature(name: string, onEvent: (event: string) => void): BoneAnimation
  newSkeleton(name: string): BoneAnimation
}
