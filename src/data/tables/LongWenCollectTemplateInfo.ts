import { byte, int, short, text } from '../../core/kinds'
import { record } from '../../core/record'

/** A dragon pattern that players can find in the hunt. */
export class LongWenCollectTemplateInfo extends record({
  templateId: int,
  quality: byte,
  level: short,
  title: text,
  /** The tier. */
  type: byte,
  /** The mission of the dragon-pattern dungeon that unlocks the tier. */
  mission_id: int,
}) {}
