import { app, gameData } from '../core/app'
import { errorText, print } from '../core/log'
import { loadNeeded } from './loadNeeded'

const LOST = '游戏数据加载失败，请检查网络后重试'
type Table = 'templates' | 'descriptions'

/** The configuration tables and the designers' texts. No role enters the game before both are there. */
export class StartTables {
  private readonly states: Record<Table, 'missing' | 'loading' | 'loaded'> = {
    templates: 'missing',
    descriptions: 'missing',
  }

  private isAsking = false

  /** `onLoaded` is called for each of the two. */
  constructor(private readonly onLoaded: () => void) {}

  get areLoaded() {
    return this.states.templates === 'loaded' && this.states.descriptions === 'loaded'
  }

  loadAll() {
    this.loadTemplates()
    this.loadDescriptions()
  }

  loadTemplates() {
    this.load('templates', app.resourcePaths.getTemplatePath(), (bytes, loaded) => {
      print('模板表加载成功')
      const failed = (error: unknown) => this.fail('templates', `解析模版表出错${errorText(error)}`)
      app.templateLoader.start(bytes, loaded, failed)
    })
  }

  loadDescriptions() {
    this.load('descriptions', app.resourcePaths.getDescriptionPath(), (bytes, loaded) => {
      print('描述表加载成功')
      try {
        app.descriptionTable.init(bytes)
      } catch (error) {
        // The game can be played without its help texts.
        gameData.getAlert().show(1, `解析描述表出错：${errorText(error)}`)
      }
      loaded()
    })
  }

  private load(table: Table, path: string, read: (bytes: Uint8Array, loaded: () => void) => void) {
    if (this.states[table] !== 'missing') return
    this.states[table] = 'loading'
    loadNeeded<Uint8Array>('loadBinary', path, this, ({ data }) => {
      app.loadManager.releaseQuote(path, this)
      if (!data) return this.fail(table, LOST)
      read(data, () => {
        this.states[table] = 'loaded'
        this.onLoaded()
      })
    })
  }

  /** The player may try again, at once for both. */
  private fail(table: Table, text: string) {
    this.states[table] = 'missing'
    app.statusOverlays.endLoginWaiting('loginServer')
    if (this.isAsking) return
    this.isAsking = true
    const okHandler = () => {
      this.isAsking = false
      this.loadAll()
    }
    gameData.getAlert().show(1, text, { okHandler, changeSceneClose: false })
  }
}
