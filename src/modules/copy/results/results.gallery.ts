import { app, gameData } from '../../../core/app'
import { CopyNewExitRewardInfo } from '../../../data/copy/CopyNewExitRewardInfo'
import { COPYTYPE } from '../../../data/types/CopyType'
import { arrived } from '../../../gallery/arrived'
import { becomePlayer } from '../../../gallery/becomePlayer'
import { specimen } from '../../../gallery/gallery'
import { CopyResultAnswer } from '../../../net/copy/copyMessages'

const { COPY_LONG_WEN, COPY_EXP, COPY_BAPT, COPY_HORSE, COPY_WYMS, COPY_SHILIAN } = COPYTYPE
const MAX = 99_999_999
const STAGE = 72_005
const items = [140_001, 180_001, 200_001, 240_001, 250_101, 110_011]
const patterns = [402_003, 402_014, 402_025, 402_036]

/** Shows a victory with these results. */
function win(copyId: number, values: [number, number, number, number], templateIds: readonly number[] = items) {
  becomePlayer()
  const [value1, value2, value3, value4] = values
  const awards = templateIds.map((templateId, i) => ({
    templateId,
    count: i * 40 + 1,
    isBound: true,
    rollProperties: [],
  }))
  const victory = { value1, value2, value3, value4, items: awards }
  const answer = arrived(CopyResultAnswer, { copyId, missionId: STAGE, victory })
  return new CopyNewExitRewardInfo(copyId, STAGE, answer.victory as NonNullable<typeof answer.victory>)
}

for (const [name, copyId, values] of [
  ['trial, two stars', COPY_SHILIAN, [0, MAX, 2, 1799]],
  ['martial arts, no star, nothing', COPY_WYMS, [0, 0, 0, 65]],
  ['mounts', COPY_HORSE, [40, 12, 0, 0]],
  ['cultivation', COPY_BAPT, [312, 128_000, 0, 0]],
  ['another dungeon', 50_001, [0, 0, 0, 0]],
] as const) {
  specimen('CopyComplatePanel', name, () => {
    app.panelManager.showPanel('CopyComplatePanel', win(copyId, [...values], copyId === COPY_WYMS ? [] : items))
    app.eventBus.announce(gameData.eventTypes.enterMapComplate)
  })
}

specimen('CopyComplatePanel', 'tower', () => {
  app.panelManager.showPanel('CopyComplatePanel', win(COPY_LONG_WEN, [0, MAX, 120, 0], patterns))
})
for (const [name, last, exp] of [
  ['record', 10_000, 12_000],
  ['most of all', 0, 2 ** 50],
  ['no record', 12_000, 10_000],
] as const) {
  specimen('CopyExpCompletePanel', name, () => {
    app.panelManager.showPanel('CopyExpCompletePanel', win(COPY_EXP, [exp > MAX ? MAX : 312, last, exp, 899]))
  })
}
specimen('CopyFailedPanel', 'trial', () => {
  becomePlayer()
  app.panelManager.showPanel('CopyFailedPanel', COPY_SHILIAN)
})
