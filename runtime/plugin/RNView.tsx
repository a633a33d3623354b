import {useContext} from 'react'
import {ErrorBoundary} from '../errors/ErrorBoundary'
import {CrashContext} from './CrashContext'
import {LoadedScreen} from './LoadedScreen'
import type {RouteTable} from './types'

interface RNViewProps {
  MAIN_SCREENS: RouteTable
  /** Route to show. Falls back to `DefaultPage` if the table doesn't contain it. */
  initialRouteName?: string
  [prop: string]: unknown
}

/**
 * Shows a single route without a navigator, so that the view is as large as its content. The screen gets all props of
 * the view.
 */
export function RNView(props: RNViewProps) {
  const crash = useContext(CrashContext)
  const {MAIN_SCREENS, initialRouteName = ''} = props
  const load = MAIN_SCREENS[initialRouteName] ?? MAIN_SCREENS.DefaultPage
  if (!load) return null
  return (
    <ErrorBoundary {...crash}>
      <LoadedScreen key={initialRouteName} {...props} load={load} />
    </ErrorBoundary>
  )
}
