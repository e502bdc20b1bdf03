import { short } from '../../core/kinds'
import { record } from '../../core/record'
import { ints, propertyValues } from './textKinds'

export class ShengQiLevelInfo extends record({ level: short, values: ints, propertyList: propertyValues }) {}
