import {useContext} from 'react'
import {ErrorBoundary} from '../errors/ErrorBoundary'
import {CrashContext} from './CrashContext'
import {LoadedScreen} from './LoadedScreen'
import type {RouteTable} from './types'

interface RNViewProps {
  MAIN_SCREENS: RouteTable
  /** One that the table lacks shows its `DefaultPage`, if it has that. */
  initialRouteName?: string
  [prop: string]: unknown
}

/** One route without a stack, for a view that is as large as what it shows. The screen is given all that the view is. */
export function RNView(props: RNViewProps) {
  const crash = useContext(CrashContext)
  const {MAIN_SCREENS, initialRouteName = ''} = props
  const load = MAIN_SCREENS[initialRouteName] ?? MAIN_SCREENS.DefaultPage
  return (
    load && (
      <ErrorBoundary {...crash}>
        <LoadedScreen key={initialRouteName} {...props} load={load} />
      </ErrorBoundary>
    )
  )
}
