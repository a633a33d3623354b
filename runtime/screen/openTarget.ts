import type {Navigation, Target} from './routes'

/**
 * Opens the screen that a `Target` describes. Pass `Routes` explicitly, as TypeScript can't infer it from the
 * arguments.
 */
export function openTarget<Routes>(
  navigation: Pick<Navigation<Routes>, 'push'>,
  {route, params}: Target<Routes>,
): void {
  // `Target` guarantees that the params match the route, but TypeScript loses that link here.
  const {push} = navigation as {push(route: keyof Routes, params: unknown): void}
  push(route, params)
}
