interface Stack<Name> {
  navigate: (name: Name, params: undefined, options: {pop: true; merge: true}) => void
}

/** Goes back to a screen, which keeps its params. Opens the screen if it isn't in the stack. */
export const goBackTo = <Name extends string>(navigation: Stack<Name>, name: Name): void =>
  navigation.navigate(name, undefined, {pop: true, merge: true})
