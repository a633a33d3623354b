const iteratorHelpers = 'drop every filter find flatMap forEach map reduce some take toArray'.split(' ')
const intlClasses = ['DisplayNames', 'ListFormat', 'Locale', 'PluralRules', 'RelativeTimeFormat', 'Segmenter']
/** Features of current or later Node.js versions that Hermes lacks on phones and React Native doesn't polyfill. */
const missing = [
  'Array.prototype.toSorted',
  'Atomics',
  'FinalizationRegistry',
  ...iteratorHelpers.map(name => `Iterator.prototype.${name}`),
  ...intlClasses.map(name => `Intl.${name}`),
  'Map.groupBy',
  'Object.groupBy',
  'SharedArrayBuffer',
  'TextDecoder',
  'WebAssembly',
  'crypto',
  'structuredClone',
]

/** Removes features that phones lack from a JS context. `names` are paths from the global object. */
export function removeUnsupportedFeatures(context, names = missing) {
  for (const path of names) {
    const ownerNames = path.split('.')
    const name = ownerNames.pop()
    const owner = ownerNames.reduce((parent, ownerName) => parent?.[ownerName], context)
    if (owner) Reflect.deleteProperty(owner, name)
  }
}
