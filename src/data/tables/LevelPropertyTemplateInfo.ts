import { int, short } from '../../core/kinds'
import { record } from '../../core/record'
import { propertyValues } from './textKinds'

/** Not used by anybody yet. */
export class LevelPropertyTemplateInfo extends record({ level: short, value: int, properties: propertyValues }) {}
