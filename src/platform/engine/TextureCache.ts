import type { Texture } from 'pixi.js'

/**
 * Pictures by the path of their file. Removing one only forgets it: nodes go on showing it, and the renderer frees the
 * memory of what nobody shows.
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
