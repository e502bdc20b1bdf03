import { print } from '../../core/log'
import { platform } from '../../platform/Platform'
import { KuoZhanTemplateInfo } from './KuoZhanTemplateInfo'
import { OrderedTemplateList } from './OrderedTemplateList'

const NOTHING = '没有下载到任何包'
const isPresent = (name: string) => platform.files.exists(`res/${name}`)

/** Expansion packs, in the order in which they are downloaded. */
export class KuoZhanTemplateList extends OrderedTemplateList<typeof KuoZhanTemplateInfo> {
  readonly allPkgNames: string[] = []

  constructor() {
    super(KuoZhanTemplateInfo)
  }

  protected override add(band: KuoZhanTemplateInfo) {
    super.add(band)
    band.mEndIndex = this.allPkgNames.push(...band.mapPkgs) - 1
    band.fEndIndex = this.allPkgNames.push(...band.figurePkgs) - 1
  }

  /** Returns the last record whose packs a player of this level must have. */
  getNeedDownloadInfo(level: number) {
    return this.recordsInOrder.findLast(({ endLevel }) => endLevel <= level)
  }
  getPkgListByIndex(start: number, end?: number) {
    return this.allPkgNames.slice(start, end)
  }

  /** Returns the index of the next pack to download, or −1 if all are downloaded. */
  getCurLoadLevel() {
    const index = this.allPkgNames.findIndex((name) => !isPresent(name))
    print('Next expansion pack', index, this.allPkgNames[index])
    return index
  }
  getCurLoadName() {
    return this.allPkgNames[this.getCurLoadLevel()] ?? '完成'
  }

  /** Returns the downloaded packs or, if `present` is false, the missing ones. */
  getExsitPkgNames(present = true) {
    return this.allPkgNames.filter((name) => isPresent(name) === present)
  }
  /** For developers: returns some of the packs as text, each after a comma. */
  getExsitPkgStr(present: boolean, start: number, end: number) {
    const names = this.getExsitPkgNames(present)
    const last = Math.min(end, names.length)
    const first = start > last ? last - 1 : start
    if (!names.length || first < 0) return NOTHING
    return names
      .slice(first, last)
      .map((name) => `,${name}`)
      .join('')
  }
}
