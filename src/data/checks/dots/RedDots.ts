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

/** Counts the red dots. A change recounts only the dots that depend on it, once for all changes of a frame. */
export class RedDots {
  readonly dots = features.flatMap((dotsOf) => dotsOf())
  private readonly due = new Set<RedDot>()
  /** Dots with at least one event since this role entered the game. */
  private readonly withData = new Set<RedDot>()

  constructor(private readonly hub: MainPopTester) {
    for (const { kind, remindKey } of this.dots) if (remindKey) hub.perDayDic.set(kind, remindKey)
  }

  addListeners() {
    for (const dot of this.dots) {
      const onChange = () => {
        this.withData.add(dot)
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
    this.countSoon(this.dots.filter((dot) => !dot.waitsForServer || this.withData.has(dot)))
  }
  countAfter(occasion: Occasion) {
    this.countSoon(this.dots.filter(({ after }) => after.includes(occasion)))
  }
  /** Call this before another role enters the game. */
  forget() {
    this.due.clear()
    this.withData.clear()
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
  /** Errors are reported and do not stop the other dots. Features that the player has not unlocked yet get no dot. */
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
