import { fetchFiles, type Seal } from '../downloads/fetchFiles'
import { type DownloadProgress, platform } from '../Platform'

interface ExpansionPackOptions {
  /** By the path of the pack, if it is known. */
  sealOf?: (path: string) => Seal | undefined
  /** Percent of all packs. */
  progress?: (percent: number) => void
}

/** Further maps and figures, which come while the game is played. The folder "res/map1" exists once the pack "map1" is there. */
export class ExpansionPacks {
  private readonly onTheirWay = new Map<string, Promise<void>>()

  constructor(
    /** Where the download server's files begin. */
    private readonly address: string,
  ) {}

  /** One after the other. Rejects with the first that cannot be had; those before it stay, and are not fetched again. */
  async download(names: readonly string[], { sealOf, progress = () => {} }: ExpansionPackOptions = {}) {
    for (const [done, name] of names.entries()) {
      const show = (share: number) => progress((100 * (done + share)) / names.length)
      show(0)
      if (platform.files.exists(`res/${name}`)) continue
      const path = `res/${name}.zip`
      const arrival =
        this.onTheirWay.get(name) ??
        this.fetch(name, path, sealOf?.(path), (received, total) => show(total && received / total))
      this.onTheirWay.set(name, arrival)
      await arrival.finally(() => this.onTheirWay.delete(name))
    }
    progress(100)
  }

  private async fetch(name: string, path: string, seal: Seal | undefined, progress: DownloadProgress) {
    const files = await fetchFiles({ address: this.address, path, seal, progress })
    // Its files lie among all others; this one says that they are there.
    files.set(`res/${name}/complete`, new Uint8Array())
    await platform.files.write(files)
  }
}
