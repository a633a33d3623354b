import {createContext, type ReactNode, useRef, useState} from 'react'
import {isMainland} from '../edition/edition'
import {getApplicationInfo} from '../phone/applicationInfo'
import {track} from '../track'
import {contextStart} from './contextStart'
import {fullRenderRecord, type RenderReport, type RenderSender, shortRenderRecord} from './renderRecord'

export interface PerformanceProfilerProps extends RenderSender {
  children?: ReactNode
  enable?: boolean
  /** Told in place of sending the render record. */
  onReport?(report: RenderReport): void
}

/** Told by each measured screen when it can be used. */
export const ScreenReady = createContext<(screen: string) => void>(() => {})

let isFirstOfContext = true

/** A container's opening: that of its script context, or its own when others opened there before. */
function startFlow() {
  const made = Date.now()
  const flowStart = isFirstOfContext ? Math.min(contextStart(), made) : made
  isFirstOfContext = false
  return {made, flowStart}
}

/** Measures once per container how long its first usable screen took. */
export function PerformanceProfiler({children, enable = true, onReport, ...sender}: PerformanceProfilerProps) {
  const [{made, flowStart}] = useState(startFlow)
  const isDone = useRef(!enable)

  const screenReady = (screen: string) => {
    if (isDone.current) return
    isDone.current = true
    const report = {screen, flowStart, boot: made - flowStart, render: Date.now() - made}
    if (onReport) onReport(report)
    // A build without a version of its own is a developer's.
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
