const isSpoken = (name: string) => name === 'role' || /^(aria-|accessib)/.test(name)

/** Separates the accessibility props. A pressable text or image leaves them to its button, which is read as a whole. */
export function splitSpoken<Props extends object>(props: Props): {spoken: Partial<Props>; drawn: Partial<Props>} {
  const entries = Object.entries(props)
  return {
    spoken: Object.fromEntries(entries.filter(([name]) => isSpoken(name))) as Partial<Props>,
    drawn: Object.fromEntries(entries.filter(([name]) => !isSpoken(name))) as Partial<Props>,
  }
}
