import { app, gameData } from '../core/app'
import { loadBytes } from '../core/loading/loadBytes'
import { errorText, print } from '../core/log'
import { ALERTTYPE } from '../data/types/AlertType'
import { loadRequired } from './loadRequired'

const LOST = '游戏数据加载失败，请检查网络后重试'
type Part = 'templates' | 'descriptions' | 'pictures'
type Loaded = () => void

/** Loads the files that the game needs before a role enters: configuration tables, texts and the windows' pictures. */
export class GameFiles {
  private readonly states: Record<Part, 'missing' | 'loading' | 'loaded'> = {
    templates: 'missing',
    descriptions: 'missing',
    pictures: 'missing',
  }
  private isAsking = false

  /** `onLoaded` is called after each part. */
  constructor(private readonly onLoaded: () => void) {}

  get areLoaded() {
    return Object.values(this.states).every((state) => state === 'loaded')
  }

  /** Whether all parts are loading or loaded, so that none waits for the player to retry. */
  get areLoading() {
    return !Object.values(this.states).includes('missing')
  }

  loadAll() {
    this.loadTemplates()
    this.loadDescriptions()
    this.loadPictures()
    void app.scene.growFont('game')
  }

  loadTemplates() {
    this.loadTable('templates', app.resourcePaths.getTemplatePath(), (bytes, loaded) => {
      print('模板表加载成功')
      // Only a newer client can read these tables.
      const restart = () => app.restartChecker.restart()
      const failed = (error: unknown) => this.fail('templates', `解析模版表出错${errorText(error)}`, restart)
      app.templateLoader.start(bytes, loaded, failed)
    })
  }

  loadDescriptions() {
    this.loadTable('descriptions', app.resourcePaths.getDescriptionPath(), (bytes, loaded) => {
      print('描述表加载成功')
      try {
        app.descriptionTable.init(bytes)
      } catch (error) {
        // The game can be played without its help texts.
        gameData.getAlert().show(ALERTTYPE.notice, `解析描述表出错：${errorText(error)}`)
      }
      loaded()
    })
  }

  private loadPictures() {
    const path = app.resourcePaths.getOutpicSource('luaGameUI1.png')
    this.begin('pictures', path, (loaded) => {
      // Keep these pictures forever, because any window can show any of them.
      const arrived = ({ error }: { error: string | undefined }) => {
        if (error) this.fail('pictures', LOST)
        else loaded()
      }
      app.loadManager.loadPlist(path, arrived, this)
    })
  }

  private loadTable(part: Part, path: string, read: (bytes: Uint8Array, loaded: Loaded) => void) {
    this.begin(part, path, (loaded) => {
      loadBytes(path, this, (bytes) => {
        if (bytes) read(bytes, loaded)
        else this.fail(part, LOST)
      })
    })
  }

  private begin(part: Part, path: string, load: (loaded: Loaded) => void) {
    if (this.states[part] !== 'missing') return
    this.states[part] = 'loading'
    const loaded = () => {
      this.states[part] = 'loaded'
      this.onLoaded()
    }
    loadRequired(
      path,
      () => load(loaded),
      () => this.fail(part, LOST),
    )
  }

  /** Asks the player to retry, or only reports the error. A single question covers all parts. */
  private fail(part: Part, text: string, retry = () => this.loadAll()) {
    this.states[part] = 'missing'
    app.statusOverlays.endLoginWaiting('loginServer')
    if (this.isAsking) return
    this.isAsking = true
    const okHandler = () => {
      this.isAsking = false
      retry()
    }
    gameData.getAlert().show(ALERTTYPE.notice, text, { okHandler, changeSceneClose: false })
  }
}
