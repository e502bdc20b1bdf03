import type { SelfSceneDogInfo } from '../infos/SelfSceneDogInfo'

/** Sends the own dog for what lies about, from when it is made. */
export class SelfDogPickBehavior {
  constructor(readonly dog: SelfSceneDogInfo) {}

  dispose() {}
}
