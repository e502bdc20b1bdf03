import { gameData } from '../../core/app'

/** One line of a re-rolled piece of equipment; a locked one is kept by the next re-roll. */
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

  // Agreed on, not used yet

  getPropertyTemplate() {
    return gameData.templates.propertyTemplateList.getProperty(this.id)
  }
  getClone() {
    return new LockablePropertyInfo(this)
  }
}
