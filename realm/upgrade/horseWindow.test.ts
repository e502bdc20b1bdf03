import { expect, it } from 'vitest'
import { gameData } from '../../src/core/app'
import { COMMONSTATICTYPE } from '../../src/data/types/CommonStaticType'
import { MODULETYPE } from '../../src/data/types/ModuleType'
import { PANELTABTYPE } from '../../src/data/types/PanelTabType'
import { bagOf } from '../bag/bagOf'
import { TestRealm } from '../testing/TestRealm'
import { WholeClient } from '../testing/WholeClient'

const GRASS = 190_001
const PLENTY = 5000
const { style_Horse } = COMMONSTATICTYPE

const mount = () => gameData.upgSysTotalInfo.horseInfo
const look = () => gameData.selfPlayerInfo.figureStyle.getStyleValue(style_Horse)

it('a mount is fed by hand, then automatically up to the last stage, and changes its look', async () => {
  const host = await TestRealm.open({ isGrown: true })
  const player = await WholeClient.inGame(host)
  await player.until(() => mount().level)
  bagOf(host.newestRole).give(GRASS, PLENTY)
  player.open(MODULETYPE.horse, PANELTABTYPE.horse_advanced)
  const first = player.act(look)
  player.tapText('培 养')
  await player.until(() => mount().level > 1)
  const next = () => {
    const { stage, level } = mount()
    return gameData.templates.horseTemplateList.getNextItem(stage, level)
  }
  for (let row = player.act(next); row; row = player.act(next)) {
    player.tapText('一键培养')
    await player.until(() => next() !== row)
  }
  const looks = player.act(() => gameData.templates.horseTemplateList.getChangeStyleList())
  expect(player.sees('一键培养')).toEqual([])
  expect([first, player.act(look)]).toEqual([looks[1], looks.at(-1)])
})
