import { int } from '../../core/kinds'
import { record } from '../../core/record'
import { triggerList } from '../triggers/TriggerInfo'

/** A list of triggers that run one after the other. */
export class TriggersTemplateInfo extends record({ id: int, triggers: triggerList }) {}
