import {type ReactNode, useContext, useEffect, useEffectEvent} from 'react'
import {ScreenReady} from './PerformanceProfiler'

interface PerformanceMeasureViewProps {
  screenName: string
  /** The screen's first data is shown. */
  interactive?: boolean
  children?: ReactNode
}

/** Tells the container's profiler when a screen can be used. */
export function PerformanceMeasureView({screenName, interactive = false, children}: PerformanceMeasureViewProps) {
  const screenReady = useEffectEvent(useContext(ScreenReady))
  useEffect(() => {
    if (interactive) screenReady(screenName)
  }, [screenName, interactive])
  return children
}
