import { build, type InlineConfig, type Rolldown } from 'vite'
import type { Bytes } from '../content/IncrementalBuild'

const isPage = ([name]: readonly [name: string, bytes: Bytes]) => name.endsWith('.html')

/** Builds the client without writing it. Resolves to its files, with the pages last, because they need the others. */
export async function bundleClient(config: InlineConfig) {
  const options = { ...config.build, write: false } as const
  const { output } = (await build({ logLevel: 'warn', ...config, build: options })) as Rolldown.RolldownOutput
  const files = output.map((file): [name: string, bytes: Bytes] => [
    file.fileName,
    file.type === 'chunk' ? file.code : file.source,
  ])
  return files.sort((a, b) => Number(isPage(a)) - Number(isPage(b)))
}
