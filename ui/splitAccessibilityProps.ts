const isAccessibilityProp = (name: string) => name === 'role' || /^(aria-|accessib)/.test(name)

/** Separates the accessibility props, which a pressable text or image passes on to its button. */
export function splitAccessibilityProps<Props extends object>(
  props: Props,
): {spoken: Partial<Props>; drawn: Partial<Props>} {
  const entries = Object.entries(props)
  return {
    spoken: Object.fromEntries(entries.filter(([name]) => isAccessibilityProp(name))) as Partial<Props>,
    drawn: Object.fromEntries(entries.filter(([name]) => !isAccessibilityProp(name))) as Partial<Props>,
  }
}
