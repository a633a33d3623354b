import {reportError} from '@app/runtime/errors/reportError'
import {isIos} from '@app/runtime/phone/isAndroid'
import {useRoot} from '@app/runtime/plugin/useRoot'
import {showOpenFailure} from '@app/services/base/showOpenFailure'
import {
  type NavigationProp,
  type NavigationState,
  type ParamListBase,
  StackActions,
  useNavigation,
} from '@react-navigation/native'
import {gotoAppIndex, postNative} from './bridge'
import {useContainer} from './containers'
import {isAddDeviceFreeTrialActivate} from './entryPoints'
import type {RouteName, Routes} from './routes'
import {protectModuleConfig} from './settings/config'
import {supportIOSAddDeviceExit} from './settings/versionGates'

type NavigationMethod = 'push' | 'replace' | 'popTo' | 'pastOffers'
type RouteTarget = {[N in RouteName]: {route: N; params?: Routes[N]; how?: NavigationMethod}}[RouteName]
/**
 * Navigation target: a screen, or a host operation. Without `how`, goes back to the screen if it's in the stack,
 * otherwise pushes it. `popTo` replaces the current screen instead of pushing. `pastOffers` also removes the offers
 * below, so that the user can't go back to one that was already taken.
 */
export type NavigationTarget = RouteTarget | {host: string; params?: object}

/** Goes back to the screen with this name, passing new parameters, or opens it if it isn't in the stack. */
export const navigateTo = <N extends RouteName>(
  navigation: Pick<NavigationProp<ParamListBase>, 'navigate'>,
  name: N,
  params?: Routes[N],
): void => navigation.navigate<string>(name, params, {pop: true})

const {pageForBuy, pageForFree} = protectModuleConfig
/** Screens for buying a plan, activating it or binding cameras to it, and landing screens that may show one of them. */
const offerScreens: readonly string[] = [
  ...pageForBuy,
  ...pageForFree,
  'vipStrategyActivateFreeRenewStrategy',
  'vipStrategyUnUsed',
  'vipStrategySelectDevice',
  'DescriptiveIntroduceAndBuy',
  'AndroidPayMiddle',
  'vipStrategyServiceDetailMiddle',
  'vipStrategyServiceDetailMiddleForDescriptiveAlerts',
  'vipStrategyServiceDetailMiddleForDescriptiveAlertsForProFree',
] satisfies RouteName[]

export const isOfferScreen = (name = ''): boolean => offerScreens.includes(name)

/**
 * Navigates after a success: goes back to the screen with this name, or opens it in place of the top screen and all
 * offers right below it. Otherwise Back would lead to an offer that was already taken.
 */
export function popPastOffers<N extends RouteName>(name: N, params?: Routes[N]) {
  // `navigation.dispatch` calls this function with the current stack.
  return ({key, routes}: Pick<NavigationState, 'key' | 'routes'>) => {
    // In the stack [hub, comparison, shop, result], the comparison is the first screen to remove.
    const screensBelowTop = routes.slice(0, -1)
    const lastNonOfferIndex = screensBelowTop.findLastIndex(screen => !isOfferScreen(screen.name))
    const firstScreenToRemove = routes[lastNonOfferIndex + 1]
    // If the target isn't below `source`, it replaces `source` and all screens above.
    return {...StackActions.popTo(name, params), source: firstScreenToRemove?.key, target: key}
  }
}

/**
 * Returns a function that navigates from the calling screen. If the user has left that screen in the meantime, it does
 * nothing.
 */
export function useNavigate(): (target: NavigationTarget) => void {
  const navigation = useNavigation<NavigationProp<ParamListBase>>()
  return target => {
    if (!navigation.isFocused()) return
    if ('host' in target) postNative(target.host, {...target.params}).catch(showOpenFailure)
    else if (target.how === 'pastOffers') navigation.dispatch(popPastOffers(target.route, target.params))
    else if (target.how) navigation.dispatch(StackActions[target.how](target.route, target.params))
    else navigateTo(navigation, target.route, target.params)
  }
}

/**
 * Returns a function that goes back one screen, or closes the container on the first screen. If the user has already
 * left the calling screen, it does nothing.
 */
export function useGoBackOrExit(): () => void {
  const navigation = useNavigation()
  const {exit} = useRoot()
  const {launch} = useContainer()
  return () => {
    // Late responses may still call this while the screen is animating out. Going back then would also close the screen
    // below.
    if (!navigation.isFocused()) return
    if (navigation.canGoBack()) {
      navigation.goBack()
      return
    }
    // Old iOS versions of the host app don't close the container while a camera is being added, so open the home tab.
    const canExit = !isIos() || supportIOSAddDeviceExit() || !isAddDeviceFreeTrialActivate(launch)
    if (canExit) exit()
    else gotoAppIndex().catch(reportError)
  }
}
