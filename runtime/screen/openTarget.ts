import type {Navigation, Target} from './routes'

/** Opens the screen that a rule has chosen. The plug-in's `Routes` are named at the call: they can't be told from it. */
export function openTarget<Routes>(
  navigation: Pick<Navigation<Routes>, 'push'>,
  {route, params}: Target<Routes>,
): void {
  // Each target's parameters are those of its route, which the compiler forgets here.
  const {push} = navigation as {push(route: keyof Routes, params: unknown): void}
  push(route, params)
}
