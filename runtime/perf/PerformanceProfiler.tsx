import {createContext, type ReactNode, useRef, useState} from 'react'
import {isMainland} from '../edition/edition'
import {getApplicationInfo} from '../phone/applicationInfo'
import {track} from '../track'
import {contextStart} from './contextStart'
import {fullRenderRecord, type RenderReport, type RenderSender, shortRenderRecord} from './renderRecord'

export interface PerformanceProfilerProps extends RenderSender {
  children?: ReactNode
  enable?: boolean
  /** Called instead of sending the render record. */
  onReport?(report: RenderReport): void
}

/** Function that each measured screen calls when it becomes usable. */
export const ScreenReady = createContext<(screen: string) => void>(() => {})

let isFirstOfContext = true

/** Returns when a container was opened. For the first one in a JavaScript context, that's when the context started. */
function startFlow() {
  const made = Date.now()
  const flowStart = isFirstOfContext ? Math.min(contextStart(), made) : made
  isFirstOfContext = false
  return {made, flowStart}
}

/** Measures how long a container took to show its first usable screen. */
export function PerformanceProfiler({children, enable = true, onReport, ...sender}: PerformanceProfilerProps) {
  const [{made, flowStart}] = useState(startFlow)
  const isDone = useRef(!enable)

  const screenReady = (screen: string) => {
    if (isDone.current) return
    isDone.current = true
    const report = {screen, flowStart, boot: made - flowStart, render: Date.now() - made}
    if (onReport) onReport(report)
    // Development builds have this placeholder instead of a version.
    else if (sender.bundleVersion !== 'commitid') void sendRenderRecord(report, sender)
  }
  return <ScreenReady value={screenReady}>{children}</ScreenReady>
}

async function sendRenderRecord(report: RenderReport, sender: RenderSender): Promise<void> {
  if (sender.form === 'short') return track(shortRenderRecord(report, sender))
  const record = fullRenderRecord(report, sender)
  const info = await getApplicationInfo(isMainland()).catch(() => undefined)
  if (!info) return
  track(info.networkType ? {...record, app_net_status: info.networkType} : record)
}
