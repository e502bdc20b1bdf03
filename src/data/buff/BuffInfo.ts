import { gameData } from '../../core/app'
import { EventDispatcher } from '../../core/EventDispatcher'
import type { BuffTemplateInfo } from '../tables/BuffTemplateInfo'

/** A buff as the server sends it. */
interface BuffState {
  id: number
  /** In seconds, by the server's clock. There is no countdown after this time. */
  endTime: number
  /** How many times the buff is stacked. */
  level: number
}
export interface BuffItemInfo extends BuffState {
  template: BuffTemplateInfo
}

const isShown = ({ icon }: BuffTemplateInfo) => icon !== '' && Number.parseInt(icon, 10) !== 0

/** The own player's buffs that are shown on screen. */
export class BuffInfo extends EventDispatcher {
  /** The type of buffs that increase experience. */
  readonly EXP_BUFF = 3
  /** In the server's order. */
  buffList: readonly BuffItemInfo[] = []

  /** Replaces all buffs and drops those without an icon. */
  init(buffs: readonly BuffState[]) {
    const { buffTemplateList } = gameData.templates
    this.buffList = buffs.flatMap((buff) => {
      const template = buffTemplateList.getBuffById(buff.id)
      return template && isShown(template) ? [{ ...buff, template }] : []
    })
    this.announce(gameData.eventTypes.buff_listUpdate, this.buffList.length)
  }

  hasBuffByID(id: number) {
    return this.buffList.some((buff) => buff.id === id)
  }
  getBuffByType(type: number) {
    return this.buffList.find(({ template }) => template.type === type)
  }

  resetData() {
    this.resetTo(new BuffInfo())
  }
}
