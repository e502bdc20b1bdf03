import { app, gameData } from '../../core/app'
import type { SceneRoleList } from '../../scene/infos/SceneRoleList'
import { NxNode } from '../../ui/display/NxNode'
import type { NxSprite } from '../../ui/display/NxSprite'
import { newMark } from './marks'

/** The map of the guild contest. */
const CONTEST_MAP = 1007
/** Neutral, red side, blue side. */
const flags = ['iconNew/ui_flagIcon3.png', 'iconNew/ui_flagIcon2.png', 'iconNew/ui_flagIcon1.png'] as const
const legend = [
  [flags[1], '红方资源点'],
  [flags[2], '蓝方资源点'],
  [flags[0], '无主资源点'],
] as const
/** Places on the picture of the map, by id. */
const strongholds = new Map([
  [1, { x: 135, y: 414 }],
  [2, { x: 206, y: 197 }],
  [5, { x: 372, y: 277 }],
  [4, { x: 542, y: 362 }],
  [3, { x: 634, y: 145 }],
])
/** Red side, blue side. */
const camps = [
  { x: 84, y: 123 },
  { x: 654, y: 408 },
] as const

/** The owners of the strongholds, and the camps of both sides. */
export class ClubWarcraftMapAccessory extends NxNode {
  private readonly flags = new Map<number, NxSprite>()
  private readonly camps = camps.map((place, i) => this.newCamp(place, i + 1))

  static belongsTo(mapId: number) {
    return mapId === CONTEST_MAP
  }

  constructor(private readonly roleList: SceneRoleList) {
    super()
    for (const [id, place] of strongholds) this.flags.set(id, this.addChild(newMark(flags[0], place)))
    this.addLegend()
    const { clubActivityInfo, eventTypes } = gameData
    this.listen(clubActivityInfo, eventTypes.club_warcraft_updatePointState, this.updatePointState)
    this.updatePointState()
  }

  private newCamp({ x, y }: (typeof camps)[number], side: number) {
    const camp = this.addChild(app.uiFactory.newNxSprite())
    camp.setPosition(x, y)
    const name = camp.addChild(app.uiFactory.newNxSprite())
    name.loadOutPic(`ui_campName${side}.png`)
    name.setPosition(31, 11)
    return camp
  }
  private addLegend() {
    const height = 22 + 47 * legend.length
    const board = this.addChild(app.uiFactory.newBoard('boardNew/ui_board10.png', 177, height))
    board.setPosition(88, 313)
    for (const [i, [frame, text]] of legend.entries()) {
      const y = height - 35 - 51 * i
      board.addChild(newMark(frame, { x: 25, y }))
      const label = board.addChild(app.uiFactory.newNxLabel())
      label.setAnchorPoint(0, 0.5)
      label.setString(text)
      label.setPosition(50, y)
    }
  }

  private updatePointState() {
    const { pointStateList } = gameData.clubActivityInfo
    for (const [id, flag] of this.flags) flag.setFrame(flags[pointStateList.get(id) ?? 0] ?? flags[0])
    const ownSide = this.roleList.selfRole?.warStates[0]
    for (const [i, camp] of this.camps.entries()) {
      camp.loadOutPic(i + 1 === ownSide ? 'ui_ourCampIcon.png' : 'ui_enemyCampIcon.png')
    }
  }
}
