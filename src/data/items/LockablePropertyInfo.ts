import { gameData } from '../../core/app'

/** A line of a re-rolled piece of equipment. The next re-roll keeps locked lines. */
export class LockablePropertyInfo {
  /** 1 to 4. */
  lineIndex = 0
  id = 0
  value = -1
  maxValue = -1
  quality = 0
  isLock = false

  constructor(values?: Partial<LockablePropertyInfo>) {
    Object.assign(this, values)
  }

  // Part of the agreed interface, not called yet

  getPropertyTemplate() {
    return gameData.templates.propertyTemplateList.getProperty(this.id)
  }
  getClone() {
    return new LockablePropertyInfo(this)
  }
}
