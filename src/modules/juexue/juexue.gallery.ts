import { app, gameData } from '../../core/app'
import type { SelfPlayerInfo } from '../../data/player/SelfPlayerInfo'
import { MODULETYPE } from '../../data/types/ModuleType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { becomePlayer } from '../../gallery/becomePlayer'
import { specimen } from '../../gallery/gallery'
import { give } from '../../gallery/give'

const { xiulianView, zhaoshiView } = PANELTABTYPE
const PAGE = 240_203

interface State {
  player?: Partial<SelfPlayerInfo>
  stage?: number
  progress?: number
  /** The learned moves of each manual. */
  moves?: readonly number[]
  experience?: number
  pages?: number
}

function page(name: string, data: readonly number[], state: State = {}) {
  specimen('JuexuePanel', name, () => {
    const { player, stage = 0, progress = 0, moves = [], experience = 0, pages = 0 } = state
    becomePlayer({ level: 126, yueliNum: 860, vipLevel: 0, ...player })
    const zhaoshi = moves.map((move) => ({ zhaoshi: move, level: 1, count: experience }))
    const manuals = [1, 5].map((juexueId) => ({ juexueId, juexueExp: progress, juexueStage: stage, zhaoshi }))
    gameData.juexueInfo.updateJuexueInfo(manuals)
    if (pages) give(PAGE, { count: pages })
    app.moduleManager.openModule(MODULETYPE.juexue, data)
  })
}

page('manuals', [], { stage: 3 })
page('moves', [zhaoshiView, 1, 2], { moves: [1], pages: 12 })
page('learned move', [zhaoshiView, 1], { moves: [1, 2] })
page('gift for VIPs', [zhaoshiView, 5], { player: { vipLevel: 3 } })
page('gift of a VIP', [zhaoshiView, 5], { player: { vipLevel: 4 }, moves: [1], experience: 4600 })
page('first stage', [xiulianView])
page('cultivation', [xiulianView], { stage: 26, player: { yueliNum: 99_999_999 } })
page('breakthrough', [xiulianView], { stage: 39, progress: 160, pages: 3 })
page('highest stage', [xiulianView], { stage: 50 })
