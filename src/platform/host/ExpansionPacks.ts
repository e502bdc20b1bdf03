import { fetchFiles, type Seal } from '../downloads/fetchFiles'
import { type DownloadProgress, platform } from '../Platform'

interface ExpansionPackOptions {
  /** Returns the expected size and hash of the pack at this path, if known. */
  sealOf?: (path: string) => Seal | undefined
  /** Receives the progress of all packs together, in percent. */
  progress?: (percent: number) => void
}

/**
 * Downloads packs with more maps and figures during the game. The folder "res/map1" exists once the pack "map1" is
 * complete.
 */
export class ExpansionPacks {
  private readonly pending = new Map<string, Promise<void>>()

  constructor(
    /** The base URL of the download server. */
    private readonly address: string,
  ) {}

  /**
   * Downloads packs one after the other. Rejects at the first failure. The packs before it are kept and not downloaded
   * again.
   */
  async download(names: readonly string[], { sealOf, progress = () => {} }: ExpansionPackOptions = {}) {
    for (const [done, name] of names.entries()) {
      const show = (share: number) => progress((100 * (done + share)) / names.length)
      show(0)
      if (platform.files.exists(`res/${name}`)) continue
      const path = `res/${name}.zip`
      const arrival =
        this.pending.get(name) ??
        this.fetch(name, path, sealOf?.(path), (received, total) => show(total && received / total))
      this.pending.set(name, arrival)
      await arrival.finally(() => this.pending.delete(name))
    }
    progress(100)
  }

  private async fetch(name: string, path: string, seal: Seal | undefined, progress: DownloadProgress) {
    const files = await fetchFiles({ address: this.address, path, seal, progress })
    // The files of a pack go to shared folders. This empty file marks the pack as complete.
    files.set(`res/${name}/complete`, new Uint8Array())
    await platform.files.write(files)
  }
}
