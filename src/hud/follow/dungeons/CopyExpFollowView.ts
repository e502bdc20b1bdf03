import { app, gameData } from '../../../core/app'
import { getDotValue } from '../../../core/utils/numberTexts'
import { CopyExpSceneInfo } from '../../../data/copy/CopyExpSceneInfo'
import { COLORTYPE } from '../../../data/types/ColorType'
import { legibleColor } from '../../../ui/text/legibleColor'
import type { ScenePanelController } from '../../ScenePanelController'
import { BaseFollowPanel } from '../BaseFollowPanel'
import type { copyExpFollowView } from './CopyExpFollowView.layout'

/** Percent per inspiration. */
const INSPIRATION = 10
/** From here on, experience is shown with decimals. */
const DECIMALS_FROM = 1e8
/** From here on, experience is shown without decimals again. */
const DECIMALS_TO = 1e10
/** The pet that increases experience. */
const HELPER = 1

/** The panel of the experience dungeon. */
export class CopyExpFollowView extends BaseFollowPanel<typeof copyExpFollowView> {
  /** Below the icons of inspiration and medicine. */
  protected override readonly exitTipsTop = 99

  constructor(controller: ScenePanelController) {
    super(controller, 'copyExpFollowView.ExportJson')
  }
  protected override getCountDownData() {
    return 10
  }
  protected override getRecommendedPetId() {
    const pet = gameData.petInfo.getRecord(HELPER)
    const isIdle = pet && !pet.isBan && !pet.isPlay && !pet.lookApplied && pet.isNotExpired()
    return isIdle ? HELPER : undefined
  }
  protected override copyFinishUpdate() {
    this.initDropChecker()
  }

  override prepare() {
    super.prepare()
    const { copySceneInfo } = this
    const { eventTypes, buffInfo } = gameData
    this.waveUpdate()
    this.monsterUpdate()
    this.updateBuff()
    this.listen(copySceneInfo, eventTypes.copy_waveUpdate, this.waveUpdate)
    this.listen(buffInfo, eventTypes.buff_listUpdate, this.updateBuff)
    if (!(copySceneInfo instanceof CopyExpSceneInfo)) return
    this.guwuNumUpdate(copySceneInfo)
    this.totalExpUpdate(copySceneInfo)
    this.listen(copySceneInfo, eventTypes.copy_exp_guwu_num, () => this.guwuNumUpdate(copySceneInfo))
    this.listen(copySceneInfo, eventTypes.copy_exp_total_num, () => this.totalExpUpdate(copySceneInfo))
  }
  protected override initData() {
    super.initData()
    app.copyMessageSender.sendAskForExpInfo()
  }

  private waveUpdate() {
    const { wave, waveTotal } = this.copySceneInfo
    this.getChildByName('txtProgress').setString(`${wave}/${waveTotal}`)
  }
  protected override monsterUpdate() {
    const { monsterTotal, monsterRemain } = this.copySceneInfo
    this.getChildByName('txtMonster').setString(monsterTotal - monsterRemain)
  }
  private guwuNumUpdate({ guWuCoinNum, guWuYBNum }: CopyExpSceneInfo) {
    const count = guWuCoinNum + guWuYBNum
    const label = this.getChildByName('txtHurt')
    label.setString(count ? `${count * INSPIRATION}%` : '未鼓舞')
    label.setColor(legibleColor(count ? COLORTYPE.green : COLORTYPE.red, COLORTYPE.white))
  }
  private totalExpUpdate({ totalExp }: CopyExpSceneInfo) {
    const decimals = totalExp >= DECIMALS_FROM && totalExp <= DECIMALS_TO ? 2 : 0
    this.getChildByName('txtExp').setString(getDotValue(totalExp, decimals))
  }
  private updateBuff() {
    const { buffInfo } = gameData
    const script = buffInfo.getBuffByType(buffInfo.EXP_BUFF)?.template.script
    const percent = Number(script?.split(',')[1] ?? 0) / 100
    const label = this.getChildByName('txtJia')
    label.setString(`${percent}%`)
    label.setColor(percent ? legibleColor(COLORTYPE.green, COLORTYPE.white) : COLORTYPE.white)
  }
}
