/** Errors on Windows while another program uses a file. */
const IN_USE = ['EACCES', 'EBUSY', 'EPERM']

/**
 * Replaces or deletes a file. Repeats this for up to a second, because Windows refuses it while another program reads
 * the file, such as a virus scanner.
 */
export function whenFree(change: () => void) {
  for (let left = 20; ; left--) {
    try {
      return change()
    } catch (error) {
      if (!left || !IN_USE.includes((error as NodeJS.ErrnoException).code ?? '')) throw error
      Atomics.wait(new Int32Array(new SharedArrayBuffer(4)), 0, 0, 50)
    }
  }
}
