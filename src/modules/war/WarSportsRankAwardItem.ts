import { app, gameData } from '../../core/app'
import { COPYTYPE } from '../../data/types/CopyType'
import { ICONPATHTYPE } from '../../data/types/IconPathType'
import { SOUNDTYPE } from '../../data/types/SoundType'
import type { WarSportsInfo } from '../../data/war/WarSportsInfo'
import { inList } from '../../ui/display/onPress'
import { type RankColumn, RankTableItem } from '../../ui/lists/RankTableItem'

export type WarSportsRank = WarSportsInfo['rankAwardItemList'][number]

/** x of the middle of the boxes. */
export const AWARD_PLACE = 740
const BOX_SIZE = 50

/** A ranked player with the box for this rank. A tap on the box shows its content. */
export class WarSportsRankAwardItem extends RankTableItem<WarSportsRank> {
  constructor(columns: readonly RankColumn<WarSportsRank>[], row: WarSportsRank, isOwn?: boolean) {
    super(columns, row, isOwn)
    const box = this.addChild(app.uiFactory.newNxSprite())
    box.name = 'stageBoxIcon'
    box.setFrame(ICONPATHTYPE.getPathBoxStage(row.rank))
    box.setScale(BOX_SIZE / box.width)
    box.setPosition(AWARD_PLACE, this.height / 2)
    const awards = gameData.templates.activityRankAwardTemplateList.getEntriesByType(COPYTYPE.WARSPORTS_ID)
    const award = awards?.find(({ condition }) => condition >= row.rank)
    box.setVisible(award !== undefined)
    const showAward = (_box: unknown, _phase: unknown, x: number, y: number) => {
      app.soundManager.playSound(SOUNDTYPE.BTN_CLICK)
      app.tipManager.showDropBagTip(award, { x, y })
    }
    box.addListener(this, showAward, inList)
  }
}
