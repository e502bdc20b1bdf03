import { app } from '../../core/app'
import { jingmaiImgPoints, jingmaiPoints, MERIDIAN_HEIGHT, POINT_SIZE } from '../../data/juexue/meridians'
import { NxNode } from '../../ui/display/NxNode'

const POINT_COUNT = 9

/** The meridian of a stage. Lit acupoints show the progress. */
export class JingmaiView extends NxNode {
  private readonly bg = this.addChild(app.uiFactory.newNxSprite())
  private readonly jingmaiImg = this.bg.addChild(app.uiFactory.newNxSprite())
  private readonly points = Array.from({ length: POINT_COUNT }, () => this.bg.addChild(app.uiFactory.newNxSprite()))
  private meridian = -1

  constructor() {
    super()
    this.bg.setAnchorPoint(0, 0)
    this.bg.loadOutPic('ui_jingmaiBg.png')
    this.jingmaiImg.setAnchorPoint(0, 1)
    this.setJingmaiLv(0)
  }

  setJingmaiLv(stage: number) {
    this.showMeridian(Math.floor(stage / 10))
    for (const [i, point] of this.points.entries())
      point.setFrame(i < stage % 10 ? 'boardNew/ui_point2.png' : 'boardNew/ui_point1.png')
  }
  private showMeridian(meridian: number) {
    if (meridian === this.meridian) return
    this.meridian = meridian
    this.jingmaiImg.loadOutPic(`juexue/ui_jingmaiImg${meridian + 1}.png`)
    const [left, top] = jingmaiImgPoints[meridian] ?? [0, 0]
    this.jingmaiImg.setPosition(left, MERIDIAN_HEIGHT - top)
    for (const [i, [x, y]] of (jingmaiPoints[meridian] ?? []).entries())
      this.points[i]?.setPosition(x + POINT_SIZE / 2, MERIDIAN_HEIGHT - y - POINT_SIZE / 2)
  }
}
