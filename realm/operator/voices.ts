import { createHash } from 'node:crypto'
import type { IncomingMessage, ServerResponse } from 'node:http'
import { forgetOldest } from '../forgetOldest'
import type { Realm } from '../Realm'

/** Bytes. A minute of speech takes about half of this. */
const LARGEST_UPLOAD = 2 ** 20
/** Uploads at the same time. Above this number, the oldest is ended, because unfinished uploads fill the memory. */
const MAX_UPLOADS = 50
/** The most lines in an upload. Sound has few line breaks, and a form with thousands of fields takes long to read. */
const MAX_LINES = 1000
const MAX_VOICES = 100
const MAX_DIGESTS = 10_000
/** The ids of the speaker and of the recording. */
const NAME = /^\d{1,16}_\d{1,16}$/
/** After a comma, browsers would read another type, such as that of a web page. */
const TYPE = /^audio\/[^,]+$/

/** Stores voice messages so that other players can hear them. */
export function voices(realm: Realm) {
  const kept = new Map<string, Blob>()
  /** Digests of uploaded voice messages, by name. They outlast the messages. */
  const digests = new Map<string, string>()

  const uploads = new Set<IncomingMessage>()

  async function take(request: IncomingMessage, response: ServerResponse) {
    uploads.add(request)
    forgetOldest(uploads, MAX_UPLOADS)?.destroy()
    const voice = await readVoice(request)
    uploads.delete(request)
    if (!voice) return response.writeHead(400).end()
    const digest = await digestOf(voice)
    // A name that was used once is never accepted for another recording, so that nobody can replace a player's voice
    // message.
    if ((digests.get(voice.name) ?? digest) !== digest) return response.writeHead(409).end()
    digests.set(voice.name, digest)
    forgetOldest(digests, MAX_DIGESTS)
    kept.set(voice.name, voice)
    forgetOldest(kept, MAX_VOICES)
    response.writeHead(200, { 'content-type': 'application/json' }).end('{"status":0}')
  }
  async function give(name: string, response: ServerResponse) {
    const voice = kept.get(name)
    if (!voice) return response.writeHead(404).end()
    response.writeHead(200, { 'content-type': voice.type, 'x-content-type-options': 'nosniff' })
    response.end(new Uint8Array(await voice.arrayBuffer()))
  }

  realm.web.handle((request, response) => {
    const [path, query] = (request.url ?? '').split('?')
    if (path === '/api/upload3gp.php') take(request, response)
    else if (path === '/api/download3gp.php') give(new URLSearchParams(query).get('3gp_name') ?? '', response)
    else return false
    return true
  })
}

const digestOf = async (voice: Blob) =>
  createHash('sha256')
    .update(Buffer.from(await voice.arrayBuffer()))
    .digest('hex')

/** Returns the uploaded file, or `undefined` if it is too large or not a voice message. */
async function readVoice(request: IncomingMessage) {
  const type = request.headers['content-type'] ?? ''
  if (!type.startsWith('multipart/form-data')) return undefined
  const parts: Buffer[] = []
  let size = 0
  try {
    for await (const part of request) {
      size += part.length
      if (size > LARGEST_UPLOAD) return undefined
      parts.push(part)
    }
    const upload = Buffer.concat(parts)
    if (upload.toString('latin1').split('\r\n', MAX_LINES).length === MAX_LINES) return undefined
    const file = (await new Response(upload, { headers: { 'content-type': type } }).formData()).get('file')
    return file instanceof File && NAME.test(file.name) && TYPE.test(file.type) ? file : undefined
  } catch {
    return undefined
  }
}
