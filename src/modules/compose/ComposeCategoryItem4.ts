import { ComposeCategoryItem2 } from './ComposeCategoryItem2'
import type { Grade } from './equipGrades'

/** Remembers whether the player left it with a recipe or with the list of parts. */
export class ComposeCategoryItem4 extends ComposeCategoryItem2<Grade> {
  showsRecipe = false
}
