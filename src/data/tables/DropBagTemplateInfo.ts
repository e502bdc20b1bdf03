import { bool, byte, int } from '../../core/kinds'
import { record } from '../../core/record'
import { ItemInfo } from '../items/ItemInfo'
import type { PropertyValueInfo } from '../items/PropertyValueInfo'
import { strSpiltToProperty } from '../items/splitItems'
import { joinProperties, textOf, type WrittenProperty } from './textKinds'

/** Attribute lines for this row only. They replace the lines of the item's template. */
interface FakeRoll {
  fakeType: number
  fakeStar: number
  isDropItemFakeRollProperty: boolean
  isEquipFakeRollProperty: boolean
  fakePropertyLst: PropertyValueInfo[]
}
type WrittenFakeRoll = Omit<FakeRoll, 'fakePropertyLst'> & { fakePropertyLst: readonly WrittenProperty[] }

const OWN_LINES = 10

function splitFakeRoll(source: string): FakeRoll | undefined {
  if (!source.includes(';')) return undefined
  const [type = '', star = '', isDrop, isEquip, properties] = source.split(';')
  return {
    fakeType: Number.parseInt(type, 10),
    fakeStar: Number.parseInt(star, 10),
    isDropItemFakeRollProperty: isDrop === '1',
    isEquipFakeRollProperty: isEquip === '1',
    fakePropertyLst: strSpiltToProperty(properties),
  }
}

const joinFakeRoll = (roll: WrittenFakeRoll | undefined) =>
  roll
    ? [
        roll.fakeType,
        roll.fakeStar,
        Number(roll.isDropItemFakeRollProperty),
        Number(roll.isEquipFakeRollProperty),
        joinProperties(roll.fakePropertyLst),
      ].join(';')
    : ''

/** One award. All rows with the same `bagId` form a drop bag. */
export class DropBagTemplateInfo extends record({
  bagId: int,
  templateId: int,
  count: int,
  isBound: bool,
  /** 0 = all careers. */
  dropCareer: byte,
  fakeRoll: textOf(splitFakeRoll, joinFakeRoll),
}) {
  isFakeRollProperty() {
    return this.fakeRoll?.fakeType === OWN_LINES
  }

  /** The fixed attribute lines of the item. `undefined` if they are rolled. */
  get rollProperties() {
    return this.isFakeRollProperty() ? this.fakeRoll?.fakePropertyLst : undefined
  }

  toItemInfo() {
    const { fakeRoll, count, isBound } = this
    const isEquipFakeRollProperty = fakeRoll?.isEquipFakeRollProperty ?? true
    const item = ItemInfo.of(this.templateId, { count, isBound, isEquipFakeRollProperty })
    if (fakeRoll && this.isFakeRollProperty()) {
      item.starCount = fakeRoll.fakeStar
      item.isDropItemFakeRollProperty = fakeRoll.isDropItemFakeRollProperty
      item.dropItemFakeRollProperty = fakeRoll.fakePropertyLst
    }
    return item
  }
}
