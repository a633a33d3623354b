import {type ReactNode, useContext, useEffect, useEffectEvent} from 'react'
import {ScreenReadyContext} from './PerformanceProfiler'

interface PerformanceMeasureViewProps {
  screenName: string
  /** Whether the screen has loaded its first data. */
  interactive?: boolean
  children?: ReactNode
}

/** Notifies the container's profiler when a screen becomes usable. */
export function PerformanceMeasureView({screenName, interactive = false, children}: PerformanceMeasureViewProps) {
  const screenReady = useEffectEvent(useContext(ScreenReadyContext))
  useEffect(() => {
    if (interactive) screenReady(screenName)
  }, [screenName, interactive])
  return children
}
