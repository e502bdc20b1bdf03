import { Ties } from '../../core/Ties'
import { findIn } from '../../core/utils/lists'
import type { SceneObjectInfo } from '../infos/SceneObjectInfo'
import type { SceneModule } from '../SceneModule'
import type { SceneObjectView } from './SceneObjectView'

/** Creates a view for each new object of a kind, and ends it when the object is removed. */
export abstract class SceneObjectController<
  T extends SceneObjectInfo,
  V extends SceneObjectView<T> = SceneObjectView<T>,
> {
  protected readonly views = new Map<T, V>()
  protected readonly ties = new Ties(this)

  constructor(protected readonly sceneModule: SceneModule) {}

  protected get sceneInfo() {
    return this.sceneModule.sceneInfo
  }

  // Subclasses register these for the events of their lists.

  protected onAdded({ data: info }: { readonly data: T }) {
    const view = this.newView(info)
    if (!view) return
    this.views.set(info, view)
    view.initView(info)
    view.setInView(this.checkShow(info))
    view.updateSettingVisible()
  }
  protected onRemoved({ data: info }: { readonly data: T }) {
    const view = this.views.get(info)
    this.views.delete(info)
    if (view) this.endView(view)
  }

  /** Returns `undefined` for an object that must not be seen. */
  protected abstract newView(info: T): V | undefined
  /** Whether the object is visible at first. */
  protected abstract checkShow(info: T): boolean
  protected endView(view: V) {
    view.dispose()
  }

  /** Searches, because dead objects change their ids. */
  protected find(id: number) {
    return findIn(this.views.values(), (view) => view.getObjId() === id)
  }
  /** Call this when the player has changed which others are shown. */
  refreshVisibility() {
    for (const view of this.views.values()) view.updateSettingVisible()
  }

  /** Call this when anything else has changed that affects visibility. */
  refreshInView() {
    for (const [info, view] of this.views) {
      const isInView = this.checkShow(info)
      if (isInView === view.isInView()) continue
      view.setInView(isInView)
      view.updateSettingVisible()
    }
  }

  /** Call this when the map changes. */
  clear() {
    this.endAll()
  }
  protected endAll() {
    const views = [...this.views.values()]
    this.views.clear()
    for (const view of views) this.endView(view)
  }
  teardown() {
    this.ties.cut()
    this.endAll()
  }
}
