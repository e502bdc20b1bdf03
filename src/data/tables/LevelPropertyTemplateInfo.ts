import { int, short } from '../../core/kinds'
import { record } from '../../core/record'
import { propertyValues } from './textKinds'

/** The client does not use this table yet. */
export class LevelPropertyTemplateInfo extends record({ level: short, value: int, properties: propertyValues }) {}
