// Compiles files for Metro. Most of them compile to the same code for iOS and Android, so only the first does the work.
const worker = require('metro-transform-worker')

/** Results by file, source and options. Metro sends a file to the same worker each time. */
const results = new Map()

module.exports = {
  ...worker,
  transform(config, root, file, source, options) {
    // Metro replaces `Platform.OS` and `Platform.select` with their values, and lists the images of one platform.
    if (options.type === 'asset' || source.includes('Platform'))
      return worker.transform(config, root, file, source, options)
    const key = JSON.stringify([file, {...options, platform: ''}, String(source)])
    if (!results.has(key)) results.set(key, worker.transform(config, root, file, source, options))
    return results.get(key)
  },
}
