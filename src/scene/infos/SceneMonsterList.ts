import { findIn } from '../../core/utils/lists'
import { type MonsterSearch, SceneMortalList } from './SceneMortalList'

/** The server's monsters. */
export class SceneMonsterList extends SceneMortalList {
  /** Those of a cut-scene come first, however far they are. */
  override findNearestMonster(search?: MonsterSearch) {
    return this.sceneInfo.sceneMoviceMonsterList.findNearestMonster(search) ?? this.findNearestReal(search)
  }
  /** Without those of cut-scenes. */
  findNearestReal(search?: MonsterSearch) {
    return super.findNearestMonster(search)
  }

  // Agreed on, not used yet

  findByTemplateId(templateId: number) {
    return findIn(this.objects.values(), (monster) => monster.templateId === templateId)
  }
}
