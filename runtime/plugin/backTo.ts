import type {NavigationProp, ParamListBase} from '@react-navigation/native'

/** Goes back to the screen of that name, which keeps its parameters; opens it where the stack has none. */
export const backTo = (navigation: Pick<NavigationProp<ParamListBase>, 'navigate'>, name: string, params?: object) =>
  navigation.navigate(name, params, {pop: true, merge: true})
