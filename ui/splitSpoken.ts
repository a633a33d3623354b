const isSpoken = (name: string) => name === 'role' || /^(aria-|accessib)/.test(name)

/** What a pressable text or picture says about itself is its button's: nothing in a button is read by itself. */
export function splitSpoken<Props extends object>(props: Props): {spoken: Partial<Props>; drawn: Partial<Props>} {
  const entries = Object.entries(props)
  return {
    spoken: Object.fromEntries(entries.filter(([name]) => isSpoken(name))) as Partial<Props>,
    drawn: Object.fromEntries(entries.filter(([name]) => !isSpoken(name))) as Partial<Props>,
  }
}
