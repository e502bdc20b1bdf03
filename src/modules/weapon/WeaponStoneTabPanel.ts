import { app, gameData } from '../../core/app'
import { GemState } from '../../data/forge/FurnaceInfo'
import type { ItemInfo } from '../../data/items/ItemInfo'
import { CATEGORYTYPE } from '../../data/types/CategoryType'
import { PROPERTYTYPE } from '../../data/types/PropertyType'
import { BattlePowerView } from '../../ui/bars/BattlePowerView'
import type { TabPlace } from '../../ui/panels/TabPlace'
import { WeaponListTabPanel } from './WeaponListTabPanel'
import type { WeaponModule } from './WeaponModule'
import { WeaponStoneItemView } from './WeaponStoneItemView'
import type { weaponStonePanel } from './WeaponStoneTabPanel.layout'
import { WeaponStoneView } from './WeaponStoneView'

const places = ['stone1', 'stone2', 'stone3', 'stone4'] as const
const waitingStates: readonly number[] = [GemState.inlay, GemState.replace, GemState.levelUp]

/** Gems are put into worn pieces and raised there. */
export class WeaponStoneTabPanel extends WeaponListTabPanel<typeof weaponStonePanel> {
  private readonly battlePower = this.getChildByName('powerPos').addChild(new BattlePowerView())
  private readonly grid = this.getChildByName('cell').addChild(app.uiFactory.newItemGrid())
  private readonly stones = places.map((name, i) => this.getChildByName(name).addChild(new WeaponStoneView(i + 1)))
  /**
   * The slots that should get the next gem: those with the lowest gem that can be improved, one for attack and one for
   * armour.
   */
  private next = nextOf(this.getCategories())

  constructor(place: TabPlace<WeaponModule>) {
    super(place, 'weaponStonePanel.ExportJson')
    this.showList()
    this.showBattlePower()
    const { bagInfo, eventTypes, furnaceInfo, selfPlayerInfo } = gameData
    this.listen(furnaceInfo, eventTypes.weapon_gemUpdate, this.refresh)
    this.listen(bagInfo, eventTypes.common_bagItemsChange, this.refresh)
    this.listen(selfPlayerInfo, eventTypes.playerInfo_vipLevelUpdate, this.refresh)
  }

  // List

  protected newRow = (category: number) => new WeaponStoneItemView(category, () => this.next.includes(category))

  protected getDefaultCategory() {
    return this.next[0] ?? (this.getCategories().length ? CATEGORYTYPE.WUQI : undefined)
  }

  // Piece

  protected showPiece(piece: ItemInfo) {
    this.grid.setInfo(piece)
    for (const stone of this.stones) stone.show(piece)
    const waiting = this.stones.filter(({ state }) => waitingStates.includes(state))
    const lowest = Math.min(...waiting.map(({ level }) => level))
    // First fill empty places, then improve the slot that is next.
    if (lowest > 0 && !this.next.includes(piece.category)) return
    for (const stone of waiting) if (stone.level === lowest) stone.showHint(true)
  }

  private showBattlePower() {
    const totals = gameData.furnaceInfo.getStoneTotalProperty().filter(({ value }) => value > 0)
    const power = Math.floor(PROPERTYTYPE.getTotalPower(totals))
    this.battlePower.setVisible(power > 0)
    if (power) this.battlePower.setNum(power)
  }

  private refresh() {
    this.next = nextOf(this.getCategories())
    this.updateView()
    this.showBattlePower()
    app.eventBus.announce(gameData.eventTypes.weapon_StonePanelPaoPao)
  }
}

function nextOf(categories: readonly number[]) {
  const pieces = categories.map((category) => gameData.furnaceInfo.getOneEquipStoneMinState(category))
  return [false, true].flatMap((isArmour) => {
    const group = pieces.filter(([category, , state]) => {
      return waitingStates.includes(state) && CATEGORYTYPE.isFangJu(category) === isArmour
    })
    const lowest = Math.min(...group.map(([, level]) => level))
    return group.find(([, level]) => level === lowest)?.[0] ?? []
  })
}
