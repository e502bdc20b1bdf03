import { gameData } from '../../core/app'
import { FATIGUE } from '../../data/boss/bossRules'
import { ReliveCommonPanel } from './ReliveCommonPanel'

/** Makes players wait longer who die over and over near a world boss. */
export class ReliveHBossPanel extends ReliveCommonPanel {
  constructor() {
    super(findFatigue())
  }
}

function findFatigue() {
  const { buffInfo, templates } = gameData
  const tired = buffInfo.buffList.find(({ id }) => id === templates.buffTemplateList.RELIVE_PILAO_ID)
  if (!tired || tired.level < FATIGUE.deaths) return undefined
  const text = `您已经累计了${tired.level}层[0xff7200]“复活疲劳”[-]\n暂时不能使用[0xff7200]免费复活[-]`
  return { text, seconds: FATIGUE.pause }
}
