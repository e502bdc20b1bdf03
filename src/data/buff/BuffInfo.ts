import { gameData } from '../../core/app'
import { EventDispatcher } from '../../core/EventDispatcher'
import type { BuffTemplateInfo } from '../tables/BuffTemplateInfo'

/** What the server says of a buff. */
interface BuffState {
  id: number
  /** Second of the server's clock; there is nothing to count down once it is over. */
  endTime: number
  /** How often it is stacked. */
  level: number
}
export interface BuffItemInfo extends BuffState {
  template: BuffTemplateInfo
}

const isShown = ({ icon }: BuffTemplateInfo) => icon !== '' && Number.parseInt(icon, 10) !== 0

/** The buffs of the own player that are shown. */
export class BuffInfo extends EventDispatcher {
  /** The type of buffs that bring more experience. */
  readonly EXP_BUFF = 3
  /** In the server's order. */
  buffList: readonly BuffItemInfo[] = []

  /** Replaces all buffs. Those without an icon are not shown. */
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
    this.startAnew(new BuffInfo())
  }
}
