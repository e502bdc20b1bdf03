const decoder = new TextDecoder()
const controls: Readonly<Record<string, string>> = { '\n': '\\n', '\r': '\\r', '\t': '\\t' }

/**
 * Decodes a value of the operator's shell, with escapes like %XX (UTF-8) or %uXXXX. Line breaks and tabs become a
 * backslash and a letter.
 */
export function unescapeValue(text: string) {
  return text
    .replace(/%u([\da-f]{4})|(?:%[\da-f]{2})+/gi, (escapes, code?: string) =>
      code ? String.fromCharCode(Number.parseInt(code, 16)) : decodeBytes(escapes),
    )
    .replace(/[\n\r\t]/g, (control) => controls[control] ?? control)
}

const decodeBytes = (escapes: string) =>
  decoder.decode(Uint8Array.from(escapes.split('%').slice(1), (digits) => Number.parseInt(digits, 16)))
