import { gameData } from '../../core/app'
import { byte, int, text } from '../../core/kinds'
import { record } from '../../core/record'
import { MAPTYPE } from '../types/MapType'
import { itemInfos, points } from './textKinds'

const NEVER = 999999

/** A boss that the boss window shows. */
export class BossTemplateInfo extends record({
  /** The id of the boss's monster. */
  bossID: int,
  bossType: byte,
  unused: byte,
  description: text,
  dropItems: itemInfos,
  /** 0 for none. */
  mapID: int,
  monMapID: int,
  posList: points,
}) {
  getMonsterTemplate() {
    return gameData.templates.monsterTemplateList.getMonster(this.bossID)
  }
  /** Returns the player level that its map requires. Bosses without a map return a level that nobody reaches. */
  getMapOpenLvl() {
    return this.mapID ? MAPTYPE.getMapTemplate(this.mapID)?.minLevel || 1 : NEVER
  }
}
