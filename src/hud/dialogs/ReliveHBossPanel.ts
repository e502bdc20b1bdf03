import { gameData } from '../../core/app'
import { SECONDS } from '../../core/utils/times'
import { ReliveCommonPanel } from './ReliveCommonPanel'

const MOST_STACKS = 5

/** Who dies over and over near a world boss, gets up more slowly. */
export class ReliveHBossPanel extends ReliveCommonPanel {
  constructor() {
    super(fatigue())
  }
}

function fatigue() {
  const { buffInfo, templates } = gameData
  const tired = buffInfo.buffList.find(({ id }) => id === templates.buffTemplateList.RELIVE_PILAO_ID)
  if (!tired || tired.level < MOST_STACKS) return undefined
  const text = `您已经累计了${tired.level}层[0xff7200]“复活疲劳”[-]\n暂时不能使用[0xff7200]免费复活[-]`
  return { text, seconds: SECONDS.minute }
}
