/** What Node has, in this or a later version, and the engine of phones lacks. React Native adds none of it. */
const iteratorHelpers = 'drop every filter find flatMap forEach map reduce some take toArray'.split(' ')
const intl = ['DisplayNames', 'ListFormat', 'Locale', 'PluralRules', 'RelativeTimeFormat', 'Segmenter']
const missing = [
  'Array.prototype.toSorted',
  'Atomics',
  'FinalizationRegistry',
  ...iteratorHelpers.map(name => `Iterator.prototype.${name}`),
  ...intl.map(name => `Intl.${name}`),
  'Map.groupBy',
  'Object.groupBy',
  'SharedArrayBuffer',
  'TextDecoder',
  'WebAssembly',
  'crypto',
  'structuredClone',
]

/** Takes from a script context what phones don't have; of `names`, which are paths from its top. */
export function removeMissing(context, names = missing) {
  for (const path of names) {
    const owners = path.split('.')
    const name = owners.pop()
    const owner = owners.reduce((place, part) => place?.[part], context)
    if (owner) Reflect.deleteProperty(owner, name)
  }
}
