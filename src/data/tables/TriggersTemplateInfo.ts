import { int } from '../../core/kinds'
import { record } from '../../core/record'
import { triggerList } from '../triggers/TriggerInfo'

/** Actions that run one after the other. */
export class TriggersTemplateInfo extends record({ id: int, triggers: triggerList }) {}
