import { ScenePet } from './ScenePet'

export class SelfScenePet extends ScenePet {}
