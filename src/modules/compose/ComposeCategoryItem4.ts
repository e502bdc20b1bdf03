import { ComposeCategoryItem2 } from './ComposeCategoryItem2'
import type { Grade } from './equipGrades'

/** Comes back as the player has left it: with a recipe, or with the parts to choose from. */
export class ComposeCategoryItem4 extends ComposeCategoryItem2<Grade> {
  showsRecipe = false
}
