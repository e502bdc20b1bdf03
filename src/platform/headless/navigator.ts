// PixiJS reads `navigator` while it loads. Node.js has it from version 21 on.
globalThis.navigator ??= { userAgent: 'node' } as Navigator
