const isAccessibilityProp = (name: string) => name === 'role' || /^(aria-|accessib)/.test(name)

/** Separates the accessibility props, which a pressable text or image passes on to its button. */
export function splitAccessibilityProps<Props extends object>(
  props: Props,
): {accessibilityProps: Partial<Props>; otherProps: Partial<Props>} {
  const entries = Object.entries(props)
  return {
    accessibilityProps: Object.fromEntries(entries.filter(([name]) => isAccessibilityProp(name))) as Partial<Props>,
    otherProps: Object.fromEntries(entries.filter(([name]) => !isAccessibilityProp(name))) as Partial<Props>,
  }
}
