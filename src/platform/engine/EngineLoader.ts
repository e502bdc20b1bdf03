import { ImageSource, Texture, TextureSource } from 'pixi.js'
import { type DecodedPicture, platform } from '../Platform'
import type { SheetDescription } from './SheetDescription'
import { spriteFrameCache } from './SpriteFrameCache'
import { textureCache } from './TextureCache'

/**
 * Loads files into the engine's caches by path. If a file is missing or damaged, the load rejects and nothing is
 * cached. A file that is released while it loads is not cached either.
 */
export class EngineLoader {
  /** The latest load of each path that is still loading. */
  private readonly loads = new Map<string, Promise<unknown>>()

  loadPicture(path: string) {
    const highResolution = platform.files.findHighResolution(path)
    return this.load(path, readPicture(highResolution ?? path, highResolution ? 2 : 1), (picture) =>
      textureCache.add(path, picture),
    )
  }

  /** When this resolves, the frames are available by name. */
  loadSheet(path: string, plist: string) {
    const { files } = platform
    const highResolutionPath = files.findHighResolution(path)
    const highResolutionPlist = files.findHighResolution(plist)
    const page = textureCache.get(path)?.source
    const announced = page?.resource ? undefined : page
    const sheet =
      highResolutionPath && highResolutionPlist
        ? readSheet(highResolutionPath, highResolutionPlist, !!announced)
        : readSheet(path, plist, !!announced)
    return this.load(path, sheet, ({ picture, description }) => {
      if (announced && spriteFrameCache.hasFrames(plist, description)) return fill(announced, picture.source)
      textureCache.add(path, picture)
      spriteFrameCache.describe(plist, description)
      spriteFrameCache.add(plist, path)
    })
  }

  /**
   * Makes the frames of a sheet available before its picture. They have their sizes, and become visible when `loadSheet`
   * has loaded the picture.
   */
  async announceSheet(path: string, plist: string) {
    const description = await readDescription(platform.files.findHighResolution(plist) ?? plist)
    if (textureCache.get(path)) return
    textureCache.add(path, emptyPage(description))
    spriteFrameCache.describe(plist, description)
    spriteFrameCache.add(plist, path)
  }

  loadSound(path: string) {
    return this.load(path, platform.files.read(path), (bytes) => platform.audio.load(path, bytes))
  }

  loadBinary(path: string) {
    return platform.files.read(path)
  }

  async loadRemoteText(url: string) {
    const { status, text } = await platform.request(url)
    if (status !== 200) throw new Error(`The server answered ${status}`)
    return text
  }

  /** Removes a path from the caches. The next load reads the file again. */
  release(path: string) {
    this.loads.delete(path)
    textureCache.remove(path)
    spriteFrameCache.forget(path)
    platform.audio.release(path)
  }

  private async load<T>(path: string, reading: Promise<T>, keep: (result: T) => void) {
    this.loads.set(path, reading)
    const result = await reading
    if (this.loads.get(path) !== reading) return
    this.loads.delete(path)
    keep(result)
  }
}

export const engineLoader = new EngineLoader()

const decode = async (path: string) => platform.decodePicture(await platform.files.read(path))
const asTexture = (picture: DecodedPicture, pixelsPerPoint: number) =>
  new Texture({ source: new ImageSource({ resource: picture as ImageBitmap, resolution: pixelsPerPoint }) })

function emptyPage({ pixelsPerPoint, frames }: SheetDescription) {
  const places = Object.values(frames)
  const width = Math.max(...places.map((place) => place.x + place.width))
  const height = Math.max(...places.map((place) => place.y + place.height))
  return new Texture({ source: new TextureSource({ width, height, resolution: pixelsPerPoint }) })
}
function fill(page: TextureSource, { resource, resolution, uploadMethodId, autoGarbageCollect }: TextureSource) {
  Object.assign(page, { resource, resolution, uploadMethodId, autoGarbageCollect })
  page.update()
}

async function readPicture(path: string, pixelsPerPoint: number) {
  return asTexture(await decode(path), pixelsPerPoint)
}

async function readSheet(path: string, plist: string, isAnnounced: boolean) {
  const decoding = decode(path)
  // The host may have replaced an announced sheet since. The new description is only found after the new picture.
  if (isAnnounced) await decoding
  const [picture, description] = await Promise.all([decoding, readDescription(plist)])
  return { description, picture: asTexture(picture, description.pixelsPerPoint) }
}

async function readDescription(plist: string): Promise<SheetDescription> {
  const description = JSON.parse(new TextDecoder().decode(await platform.files.read(plist)))
  if (!description?.frames) throw new Error('Not the description of a sprite sheet')
  return description
}
