import { findIn } from '../../core/utils/lists'
import { type MonsterSearch, SceneMortalList } from './SceneMortalList'

/** The monsters that the server controls. */
export class SceneMonsterList extends SceneMortalList {
  /** Prefers monsters of cut-scenes, however far away they are. */
  override findNearestMonster(search?: MonsterSearch) {
    return this.sceneInfo.sceneMoviceMonsterList.findNearestMonster(search) ?? this.findNearestReal(search)
  }
  /** Ignores monsters of cut-scenes. */
  findNearestReal(search?: MonsterSearch) {
    return super.findNearestMonster(search)
  }

  // Part of the agreed interface, not called yet

  findByTemplateId(templateId: number) {
    return findIn(this.objects.values(), (monster) => monster.templateId === templateId)
  }
}
