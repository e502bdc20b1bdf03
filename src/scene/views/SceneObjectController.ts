import { Ties } from '../../core/Ties'
import { findIn } from '../../core/utils/lists'
import type { SceneObjectInfo } from '../infos/SceneObjectInfo'
import type { SceneModule } from '../SceneModule'
import type { SceneObjectView } from './SceneObjectView'

/** Gives each object of a kind its view when it comes, and ends the view when it goes. */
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

  // Subclasses listen to their lists with these.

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

  /** None for an object that nobody may see. */
  protected abstract newView(info: T): V | undefined
  /** Whether it shows at first. */
  protected abstract checkShow(info: T): boolean
  protected endView(view: V) {
    view.dispose()
  }

  /** Not by a key: the dead change their ids. */
  protected find(id: number) {
    return findIn(this.views.values(), (view) => view.getObjId() === id)
  }
  /** The player has changed what is shown of others. */
  refreshVisibility() {
    for (const view of this.views.values()) view.updateSettingVisible()
  }

  /** Something else has changed that decides who shows. */
  refreshInView() {
    for (const [info, view] of this.views) {
      const isInView = this.checkShow(info)
      if (isInView === view.isInView()) continue
      view.setInView(isInView)
      view.updateSettingVisible()
    }
  }

  /** For another map. */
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
