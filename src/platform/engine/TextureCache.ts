import type { Texture } from 'pixi.js'

/**
 * Pictures by file path. Removing a picture does not affect nodes that show it: the renderer frees its memory when it
 * is no longer shown.
 */
export class TextureCache {
  private readonly textures = new Map<string, Texture>()

  add(path: string, texture: Texture) {
    this.textures.set(path, texture)
  }
  remove(path: string) {
    this.textures.delete(path)
  }
  get(path: string) {
    return this.textures.get(path)
  }
}

export const textureCache = new TextureCache()
