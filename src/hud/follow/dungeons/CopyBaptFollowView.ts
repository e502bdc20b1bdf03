import { app, gameData } from '../../../core/app'
import { CopyBaptSceneInfo } from '../../../data/copy/CopyBaptSceneInfo'
import { SPIRITS } from '../../../data/copy/copyRules'
import { ImageNumberLabel } from '../../../ui/number/ImageNumberLabel'
import type { ScenePanelController } from '../../ScenePanelController'
import { BaseFollowPanel } from '../BaseFollowPanel'
import type { copyBaptFollowView } from './CopyBaptFollowView.layout'

const colorNames = ['', '赤', '蓝', '碧', '紫']
const NUMBER_STYLE = 5
const GAP = 15
const REWARDS_DEPTH = 11
/** Points from the right edge. */
const REWARDS_X = 290
const rows = [0, 1, 2, 3] as const

/** The panel of the refining dungeon, where the player chooses whom to attack: the order, and how many are done. */
export class CopyBaptFollowView extends BaseFollowPanel<typeof copyBaptFollowView> {
  private readonly drops = this.getChildByName('itemLayer').addChild(new ImageNumberLabel(), 1)
  private readonly info = gameData.copyInfo.getCopyInfo(CopyBaptSceneInfo)

  constructor(controller: ScenePanelController) {
    super(controller, 'copyBaptFollowView.ExportJson')
    this.drops.setType(NUMBER_STYLE)
    this.drops.setPosition(115, 28)
    this.drops.setNumber(0)
  }
  protected override getHelpData() {
    return app.descriptionTable.getDescription('xilian101')
  }
  protected override getCountDownData() {
    return 0
  }
  protected override initTimeComplate() {}

  override prepare() {
    super.prepare()
    // They stay when the panel slides away.
    const rewards = this.keep(app.layerManager.hudLayer.addChild(this.getChildByName('itemLayer'), REWARDS_DEPTH))
    rewards.setPosition(gameData.screenWidth - REWARDS_X, this.y + rewards.y)
    const { info } = this
    if (!info) return
    const { copy_bapt_seq, copy_bapt_drop, copy_bapt_monster } = gameData.eventTypes
    this.listen(info, copy_bapt_seq, () => this.seqUpdate(info))
    this.listen(info, copy_bapt_drop, () => this.drops.setNumber(info.dropNum))
    this.listen(info, copy_bapt_monster, () => this.spiritsUpdate(info))
    this.seqUpdate(info)
    this.drops.setNumber(info.dropNum)
  }
  protected override initData() {
    super.initData()
    app.copyMessageSender.sendAskBaptInfo()
  }

  private seqUpdate(info: CopyBaptSceneInfo) {
    this.getChildByName('txtSec').setString(info.seqLst.map((color) => colorNames[color]).join('→'))
    this.spiritsUpdate(info)
  }
  private spiritsUpdate(info: CopyBaptSceneInfo) {
    for (const row of rows) {
      const kills = info.getMonsterInfoByID(SPIRITS + (info.seqLst[row] ?? 0))
      const spirit = gameData.templates.monsterTemplateList.records.get(kills?.monsterId ?? 0)
      if (!kills) continue
      const name = this.getChildByName(`txtName${row}`)
      const value = this.getChildByName(`txtValue${row}`)
      name.setString(`${spirit?.name ?? ''}   : `)
      value.setPositionX(name.x + name.width + GAP)
      value.setString(`${kills.count}/10`)
    }
  }
  /** Leaves at once, because there is nothing else to do. */
  protected override monsterUpdate() {
    if (!this.copySceneInfo.monsterRemain) app.copyTester.exitCopy()
  }
}
