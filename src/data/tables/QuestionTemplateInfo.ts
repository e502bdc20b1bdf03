import { int, text } from '../../core/kinds'
import { record } from '../../core/record'
import { textsBy } from './textKinds'

/** The client does not use this table yet. */
export class QuestionTemplateInfo extends record({ id: int, content: text, answer: textsBy(';') }) {}
