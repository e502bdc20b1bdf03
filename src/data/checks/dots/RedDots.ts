import { app, gameData } from '../../../core/app'
import { reportFault } from '../../../core/log'
import { POPUPTYPE } from '../../types/PopUpType'
import type { MainPopTester } from '../MainPopTester'
import { clubDots } from './clubDots'
import { dailyDots } from './dailyDots'
import { forgeDots } from './forgeDots'
import { growthDots } from './growthDots'
import { lookDots } from './lookDots'
import { openServerDots } from './openServerDots'
import type { Occasion, RedDot } from './RedDot'
import { rechargeDots } from './rechargeDots'
import { roleDots } from './roleDots'
import { socialDots } from './socialDots'
import { welfareDots } from './welfareDots'

const features = [
  clubDots,
  dailyDots,
  forgeDots,
  growthDots,
  lookDots,
  openServerDots,
  rechargeDots,
  roleDots,
  socialDots,
  welfareDots,
]

/** Counts what waits for the player: only what a change can have touched, and once for all changes of a frame. */
export class RedDots {
  readonly dots = features.flatMap((dotsOf) => dotsOf())
  private readonly due = new Set<RedDot>()
  /** Those of which somebody has told since this role entered. */
  private readonly told = new Set<RedDot>()

  constructor(private readonly hub: MainPopTester) {
    for (const { kind, remindKey } of this.dots) if (remindKey) hub.perDayDic.set(kind, remindKey)
  }

  addListeners() {
    for (const dot of this.dots) {
      const onChange = () => {
        this.told.add(dot)
        this.countSoon([dot])
      }
      for (const cause of dot.after) {
        if (typeof cause === 'string') continue
        const [from, ...events] = cause
        for (const event of events) from.addEventListener(event, onChange, dot)
      }
    }
  }

  countAll() {
    this.countSoon(this.dots.filter((dot) => !dot.waitsForServer || this.told.has(dot)))
  }
  countAfter(occasion: Occasion) {
    this.countSoon(this.dots.filter(({ after }) => after.includes(occasion)))
  }
  /** Another role is about to enter. */
  forget() {
    this.due.clear()
    this.told.clear()
  }

  private countSoon(dots: readonly RedDot[]) {
    for (const dot of dots) this.due.add(dot)
    app.ticker.addFrameCallback(this.countDue, this)
  }
  private countDue() {
    app.ticker.removeFrameCallback(this.countDue, this)
    const due = [...this.due]
    this.due.clear()
    for (const dot of due) this.count(dot)
  }
  /** One that throws does not stop the others. What the player cannot open yet has no dot. */
  private count({ kind, count, tab, notice }: RedDot) {
    const isOpen = tab ? gameData.templates.openLevelTemplateList.isFunctionOpen(tab) : POPUPTYPE.isLevelOpen(kind)
    if (!isOpen) return
    try {
      this.hub.setPopCount(kind, Number(count()))
    } catch (error) {
      reportFault(`Red dot ${kind}`, error)
    }
    if (notice) app.eventBus.announce(notice)
  }
}
