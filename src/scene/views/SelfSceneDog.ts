import { SceneDog } from './SceneDog'

export class SelfSceneDog extends SceneDog {}
