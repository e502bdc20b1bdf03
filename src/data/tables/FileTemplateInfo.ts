import { int, short, text } from '../../core/kinds'
import { record } from '../../core/record'

/** A file on the download server and when to fetch it in advance. 0 = never. */
export class FileTemplateInfo extends record({
  path: text,
  /** Fetched at this player level. */
  level: short,
  /** Fetched with this task. */
  taskId: int,
  /** No longer needed from this task on. */
  delTaskId: int,
}) {}
