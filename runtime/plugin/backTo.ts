interface Stack<Name> {
  navigate: (name: Name, params: undefined, options: {pop: true; merge: true}) => void
}

/** Goes back to the screen of that name, which keeps its parameters; opens it where the stack has none. */
export const backTo = <Name extends string>(navigation: Stack<Name>, name: Name): void =>
  navigation.navigate(name, undefined, {pop: true, merge: true})
