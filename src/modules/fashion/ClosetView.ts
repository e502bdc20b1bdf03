import { app, gameData } from '../../core/app'
import { sumOf, sumsById } from '../../core/utils/lists'
import { waitingCount } from '../../data/checks/waitingCount'
import type { PropertyValueInfo } from '../../data/items/PropertyValueInfo'
import { PROPERTYTYPE } from '../../data/types/PropertyType'
import { BattlePowerView } from '../../ui/bars/BattlePowerView'
import { ExpShowView } from '../../ui/bars/ExpShowView'
import { NxNode } from '../../ui/display/NxNode'
import { onPress } from '../../ui/display/onPress'
import { setNxBtnEnabled } from '../../ui/display/setNxBtnEnabled'
import { HelpView } from '../../ui/inputs/HelpView'
import { PropertyItem } from '../../ui/lists/PropertyItem'
import { lv } from '../../ui/text/lv'
import type { Looks } from '../growth/Looks'
import type { closetView } from './ClosetView.layout'
import { RoleFashionResolvePanel } from './RoleFashionResolvePanel'

export interface Closet {
  readonly looks: Looks
  readonly name: string
  /** The red dot for materials to resolve or a level to gain. */
  readonly popType: number
  /** The attributes of the closet's levels, each with the attribute that it raises. */
  readonly bonuses: readonly (readonly [closetId: number, lookId: number])[]
}

const MAX_SUMS = 7
const MAX_BONUSES = 4
/** A bonus of this value doubles an attribute. */
const WHOLE_RATE = 10_000

/** The level of a closet, the attributes of all its looks, and the bonus of the level. */
export class ClosetView extends NxNode<typeof closetView> {
  private readonly expBar = this.getChildByName('expNode').addChild(new ExpShowView(303, 24))
  private readonly battlePower = this.getChildByName('battlePowerNode').addChild(new BattlePowerView(false))

  constructor(private readonly closet: Closet) {
    super('closetView.ExportJson')
    const { type } = closet.looks.kind
    const title = app.languagePack.getText('roleFahsionTitle')
    const help = this.addChild(new HelpView(app.descriptionTable.getDescription('shizhuang1'), { title }))
    help.setPosition(1050, 613)
    onPress(this.getChildByName('btn4'), () => new RoleFashionResolvePanel(type).show())
    const { closetRequest } = gameData.fashionInfo
    onPress(this.getChildByName('btn5'), () => closetRequest.send(() => app.fashionMessageSender.closetUpgrade(type)))
    this.listen(gameData.fashionInfo, gameData.eventTypes.fashion_updateCloset, this.updateView)
    this.listen(app.eventBus, gameData.eventTypes.pop_update, this.showFlags)
    this.updateView()
  }

  private updateView() {
    const { type } = this.closet.looks.kind
    const { fashionClosetTemplateList } = gameData.templates
    const { level = 0, exp = 0 } = gameData.fashionInfo.getClosetInfoByType(type) ?? {}
    const present = fashionClosetTemplateList.getInfoByLevelAndType(level, type)
    const next = fashionClosetTemplateList.getInfoByLevelAndType(level + 1, type)
    const start = present?.exp ?? 0
    const gained = exp - start
    this.getChildByName('levelLabel').setString(`${this.closet.name} ${lv(level)}`)
    this.expBar.setNum(gained, next ? next.exp - start : gained)
    this.getChildByName('btn5').setCaption(next ? '升级' : '满级')
    setNxBtnEnabled(this.getChildByName('btn5'), gameData.fashionInfo.closetCanUpgrade(type))

    const bonuses = present?.propertyList ?? []
    this.showBonuses(bonuses, next?.propertyList ?? [])
    this.showSums(bonuses)
    this.showFlags()
  }

  private showBonuses(present: readonly PropertyValueInfo[], next: readonly PropertyValueInfo[]) {
    const rows = this.getChildByName('propertysListView1')
    rows.removeAllItems()
    for (const { id } of [...present, ...next.slice(present.length)].slice(0, MAX_BONUSES)) {
      const bonusIn = (list: readonly PropertyValueInfo[]) => list.find((bonus) => bonus.id === id)?.value
      const row = new PropertyItem(70, 50)
      const value = bonusIn(present) ?? 0
      const [, lookId = id] = this.closet.bonuses.find(([closetId]) => closetId === id) ?? []
      row.setValue(id, value, 1, bonusIn(next) ?? value)
      row.setString(`${PROPERTYTYPE.getPropertyName(lookId)}：`)
      rows.pushItem(row)
    }
  }
  /** Shows the sums without the bonus, which only counts for the battle power. */
  private showSums(bonuses: readonly PropertyValueInfo[]) {
    const sums = this.getSums()
    const rows = this.getChildByName('propertysListView0')
    rows.removeAllItems()
    for (const [id, value] of sums.slice(0, MAX_SUMS)) {
      const row = new PropertyItem(114, 70)
      row.setValue(id, value)
      rows.pushItem(row)
    }
    const rate = (id: number) => {
      const [closetId] = this.closet.bonuses.find(([, lookId]) => lookId === id) ?? []
      return 1 + (bonuses.find((bonus) => bonus.id === closetId)?.value ?? 0) / WHOLE_RATE
    }
    const power = sumOf(sums, ([id, value]) => PROPERTYTYPE.getOnePropertyScore(id, value * rate(id)))
    this.battlePower.setNum(power)
  }
  /** Sums the attributes of all looks. Attributes that only the next star brings are listed with 0. */
  private getSums() {
    const { type, list } = this.closet.looks.kind
    const { fashionInfo, templates } = gameData
    const values = list().flatMap(({ templateId }) => {
      const owned = fashionInfo.getFashionItem(type, templateId)
      const present = (owned && templates.fashionUpTemplateList.getItem(templateId, owned.star)?.attr) ?? []
      const next = fashionInfo.getNextStarInfo(type, templateId)?.attr ?? []
      return [...present, ...next.map(({ id }) => ({ id, value: 0 }))]
    })
    return [...sumsById(values)].sort(([a], [b]) => a - b)
  }

  private showFlags() {
    const { fashionInfo } = gameData
    const { looks, popType } = this.closet
    const isWaiting = waitingCount(popType) > 0
    this.getChildByName('btn4').setRedDot(isWaiting && fashionInfo.closetCanResolve(looks.kind.type))
    this.getChildByName('btn5').setRedDot(isWaiting && fashionInfo.closetCanUpgrade(looks.kind.type))
  }
}
