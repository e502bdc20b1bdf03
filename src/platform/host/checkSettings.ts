import { addresses, defaults, type GameSettings } from './GameConfig'

/** Returns the valid settings of a host. The console names the others, which keep their usual values. */
export function checkSettings(settings: unknown): GameSettings {
  if (!settings || typeOf(settings) !== 'object') {
    console.warn('config.json: it must look like { "host": "https://game.example" }')
    return {}
  }
  const valid = Object.entries(settings).filter(([name, value]) => {
    const mistake = mistakeIn(name, value)
    if (mistake) console.warn(`config.json: ${mistake}`)
    return !mistake
  })
  return Object.fromEntries(valid)
}

function mistakeIn(name: string, value: unknown) {
  if (!Object.hasOwn(defaults, name)) return `there is no setting "${name}"`
  const type = typeOf(defaults[name as keyof typeof defaults])
  if (typeOf(value) !== type) return `"${name}" must be of type ${type}`
  const isAddress = name === 'host' || Object.hasOwn(addresses, name)
  return isAddress && !/^($|\/|https?:\/\/)/.test(String(value)) ? `"${name}" must begin with "https://"` : undefined
}
const typeOf = (value: unknown) => (Array.isArray(value) ? 'array' : typeof value)
