import { app, gameData } from '../../core/app'
import type { EventOf } from '../../core/GameEvent'
import type { ItemInfo } from '../../data/items/ItemInfo'
import { HUNTTYPE } from '../../data/vip/TreasureHuntInfo'
import { NxNode } from '../../ui/display/NxNode'
import { onPress } from '../../ui/display/onPress'
import { BasePanel } from '../../ui/panels/BasePanel'
import { draw } from './draw'
import { huntOf } from './hunts'
import { JiPinXunBaoAwardItem } from './JiPinXunBaoAwardItem'
import type { jpxbAwardPanel } from './JiPinXunBaoAwardPanel.layout'
import { newPatternIcon } from './newPatternIcon'

const captions: Readonly<Record<number, string>> = { 1: '再寻一次', 10: '再寻十次', 50: '再寻五十次' }
const CELL = { width: 105, height: 110 }
const GAP = 6

/** The finds of a hunt. Further finds replace them. */
export class JiPinXunBaoAwardPanel extends BasePanel<typeof jpxbAwardPanel> {
  private readonly list = this.getChildByName('itemListView__1').setCallbacks(this.newItem, (index) => index, this)
  private finds: readonly ItemInfo[] = []
  private size = 0
  private kind: number = HUNTTYPE.equipment
  private scoreBefore = 0
  /** The nodes of the find if there is only one. */
  private single: readonly NxNode[] = []

  constructor() {
    super('jpxbAwardPanel.ExportJson')
    onPress(this.getChildByName('againBtn'), () => this.drawAgain(), { ignoresSecondTap: true })
    onPress(this.getChildByName('outBtn'), () => this.dispose())
    this.listen(gameData.vipInfo, gameData.eventTypes.qmxb_updateInfo, this.initView)
    this.listen(app.eventBus, gameData.eventTypes.common_closePopups, this.dispose)
    this.atEnd(() => app.gridEffectMoveUtil.stop(this.single))
  }

  setData([finds, size, kind]: EventOf<'qmxb_awardInfoUpdate'>['data']) {
    const { vipInfo } = gameData
    const isForPatterns = kind === HUNTTYPE.patterns
    this.finds = [...finds].sort(isForPatterns ? byQuality : (a, b) => vipInfo.xbSort(a, b))
    this.size = size
    this.kind = kind
    this.scoreBefore = vipInfo.qmxbScore
    this.getChildByName('points').setVisible(!isForPatterns)
    this.getChildByName('stones').setVisible(isForPatterns)
    const caption = captions[size]
    if (caption) this.getChildByName('againBtn').setCaption(caption)
    this.initView()
  }

  /** Also called when the points of the hunt arrive. */
  private initView() {
    const { qmxbScore, lwxbStone } = gameData.vipInfo
    this.getChildByName('scoreLabel').setString(qmxbScore - this.scoreBefore)
    this.getChildByName('stoneLabel').setString(lwxbStone)
    app.gridEffectMoveUtil.stop(this.single)
    for (const cell of this.single) cell.dispose()
    this.single = []
    this.list.clearItems()
    const [find] = this.finds
    if (this.size === 1 && find) this.showSingle(find)
    else this.list.setFormat(1, this.finds.length, CELL, GAP, 0, true)
  }
  private newItem(index: number) {
    const find = this.finds[index]
    return find && new JiPinXunBaoAwardItem(find, this.kind)
  }
  private showSingle(find: ItemInfo) {
    const cell = this.addChild(this.newCell(find))
    cell.setPosition(557, 317)
    this.single = [cell]
    app.gridEffectMoveUtil.start(this.single)
  }
  private newCell(find: ItemInfo) {
    if (this.kind === HUNTTYPE.patterns) {
      const cell = new NxNode()
      const icon = newPatternIcon(find.templateId, { glowFrom: 5 })
      if (icon) cell.addChild(icon).setPosition(42, 42)
      icon?.showEffect()
      return cell
    }
    const grid = app.uiFactory.newItemGrid()
    grid.setInfo(find)
    return grid
  }

  private drawAgain() {
    const hunt = huntOf(this.kind)
    const draws = hunt.draws.find(({ count }) => count === this.size)
    if (!draws) return
    const { count, tokensAgain: tokens, remindKey } = draws
    const question = (ingots: number) =>
      `是否花费[0x0DA126]${ingots}元宝[-]购买[0x0DA126]${tokens}[-]个${hunt.token.name}?`
    draw(hunt, { count, tokens, missing: tokens, question, remindKey, leave: () => this.dispose() })
  }
}

const byQuality = (a: ItemInfo, b: ItemInfo) => b.getQuality() - a.getQuality() || b.templateId - a.templateId
