import { app, gameData } from '../../core/app'
import { say } from '../../core/say'
import { GemState } from '../../data/forge/FurnaceInfo'
import { gemsFor, gemTemplateFor, gemUpgradePrice, HIGHEST_GEM, refuseGem } from '../../data/forge/gemRules'
import type { ItemInfo } from '../../data/items/ItemInfo'
import type { ItemTemplateInfo } from '../../data/tables/ItemTemplateInfo'
import { COLORTYPE } from '../../data/types/ColorType'
import { PROPERTYTYPE } from '../../data/types/PropertyType'
import { NxNode } from '../../ui/display/NxNode'
import { onPress } from '../../ui/display/onPress'
import { legibleColor } from '../../ui/text/legibleColor'
import type { weaponStoneView } from './WeaponStoneTabPanel.layout'

/** The possible actions for a place. Extends the states that depend on the bag. */
const STATE = { ...GemState, locked: 2, pay: 5 } as const
type State = (typeof STATE)[keyof typeof STATE]

/** The picture for each action, and its place. */
const hints: Partial<Record<State, readonly [frame: string, x: number, y: number]>> = {
  [STATE.inlay]: ['iconNew/ui_iconImg1.png', 0, 0],
  [STATE.locked]: ['iconNew/ui_lockBigIcon.png', 0, 0],
  [STATE.replace]: ['iconNew/ui_icon51.png', 25, -20],
  [STATE.levelUp]: ['iconNew/greenArrowUp0.png', 25, -20],
}
const lines = [
  ['txtEff0', 'bg0'],
  ['txtEff1', 'bg1'],
  ['txtEff2', 'bg2'],
] as const
const TEXT_COLOR = 0xf3ebdf

/** A place for a gem in a piece. A tap performs the possible action. */
export class WeaponStoneView extends NxNode<typeof weaponStoneView> {
  private readonly grid = this.getChildByName('cell').addChild(app.uiFactory.newItemGrid({ ownTouch: false }))
  private template: ItemTemplateInfo | undefined

  constructor(private readonly position: number) {
    super('weaponStoneView.ExportJson')
    onPress(this.getChildByName('clickBtn'), () => this.act(), { ignoresSecondTap: true })
  }

  get level() {
    return gameData.furnaceInfo.getStoneLevel(this.category, this.position)
  }
  get state(): State {
    const { level, position, template } = this
    if (!template) return STATE.nothing
    const state = gameData.furnaceInfo.getOneStoneState(position - 1, template)
    if (state !== GemState.nothing) return state
    if (!level) return refuseGem(position, template) === undefined ? STATE.inlay : STATE.locked
    return level < HIGHEST_GEM ? STATE.pay : STATE.nothing
  }
  private get category() {
    return this.template?.category ?? 0
  }

  // Display

  show({ template }: ItemInfo) {
    this.template = template
    const { level, position, state } = this
    const gem = level ? gemTemplateFor(this.category, level) : undefined
    if (gem) this.grid.setTempInfoId(gem.itemTemplateId)
    else this.grid.setTemplateInfo(undefined)
    const refusal = state === STATE.locked && template ? refuseGem(position, template) : undefined
    const texts = refusal
      ? [refusal]
      : gem?.propertyList.map(({ id, value }) => `${PROPERTYTYPE.getPropertyName(id)}+${value}`)
    for (const [i, [name, ground]] of lines.entries()) {
      const label = this.getChildByName(name)
      label.setString(texts?.[i] ?? '')
      label.setColor(refusal ? legibleColor(COLORTYPE.red, COLORTYPE.white) : TEXT_COLOR)
      this.getChildByName(ground).setVisible(texts?.[i] !== undefined)
    }
    this.showHint(state === STATE.locked)
  }
  showHint(isShown: boolean) {
    const icon = this.getChildByName('icon')
    const [frame, x, y] = (isShown && hints[this.state]) || []
    icon.setVisible(frame !== undefined)
    if (!frame) return
    icon.setFrame(frame)
    icon.setPosition(x ?? 0, y ?? 0)
  }

  // Actions

  private act() {
    const { category, level, position, state } = this
    const sender = app.weaponMessageSender
    const { gemRequest } = gameData.furnaceInfo
    if (level >= HIGHEST_GEM) say('已达最高级!')
    else if (state === STATE.inlay || state === STATE.replace) this.inlay(bestOf(gemsFor(category)))
    else if (state === STATE.levelUp) gemRequest.send(() => sender.sendGemLevelUp(category, position))
    else if (state === STATE.pay) {
      const price = gemUpgradePrice(category, level)
      if (price) app.eventBus.announce(gameData.eventTypes.weapon_StoneNotice, [category, level, price, position])
    }
  }
  /** Puts a gem in. Without one, the player is led to the shop. */
  private inlay(gem: ItemInfo | undefined) {
    const { category, position } = this
    const { gemRequest } = gameData.furnaceInfo
    if (gem) gemRequest.send(() => app.weaponMessageSender.sendGemInlay(category, position, gem.templateId))
    else app.eventBus.announce(gameData.eventTypes.weapon_StoneNotice, [category, 0, 0, 0])
  }
}

/** Returns the first gem of the highest level. */
function bestOf(gems: readonly ItemInfo[]) {
  const highest = Math.max(...gems.map((gem) => gem.getPinjie()))
  return gems.find((gem) => gem.getPinjie() === highest)
}
