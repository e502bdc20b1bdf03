import { int, short, text } from '../../core/kinds'
import { record } from '../../core/record'

/** A file of the download server, and when it is fetched before anybody needs it. 0 is never. */
export class FileTemplateInfo extends record({
  path: text,
  /** With this player level. */
  level: short,
  /** With this task. */
  taskId: int,
  /** With this task it is not needed any more. */
  delTaskId: int,
}) {}
