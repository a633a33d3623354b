import {createContext, type ReactNode, useRef, useState} from 'react'
import {isMainland} from '../edition/edition'
import {getApplicationInfo} from '../phone/applicationInfo'
import {track} from '../track'
import {getContextStartTime} from './getContextStartTime'
import {buildFullRenderRecord, buildShortRenderRecord, type RenderReport, type RenderSender} from './renderRecord'

export interface PerformanceProfilerProps extends RenderSender {
  children?: ReactNode
  enable?: boolean
  /** Called instead of sending the render record. */
  onReport?(report: RenderReport): void
}

/** Function that each measured screen calls when it becomes usable. */
export const ScreenReadyContext = createContext<(screen: string) => void>(() => {})

/** Placeholder that development builds have as their version. */
export const DEVELOPMENT_VERSION = 'commitid'

let isFirstContainer = true

/**
 * Returns when the container's root was created and when the container was opened. For the first container, the latter
 * is when the JavaScript context started.
 */
function getStartTimes() {
  const rootCreatedAt = Date.now()
  const openedAt = isFirstContainer ? Math.min(getContextStartTime(), rootCreatedAt) : rootCreatedAt
  isFirstContainer = false
  return {rootCreatedAt, openedAt}
}

/** Measures how long a container takes to show its first usable screen. */
export function PerformanceProfiler({children, enable = true, onReport, ...sender}: PerformanceProfilerProps) {
  // Measured only once, in the first render.
  const [{rootCreatedAt, openedAt}] = useState(getStartTimes)
  const isDone = useRef(!enable)

  const screenReady = (screen: string) => {
    if (isDone.current) return
    isDone.current = true
    const report = {
      screen,
      flowStart: openedAt,
      boot: rootCreatedAt - openedAt,
      render: Date.now() - rootCreatedAt,
    }
    if (onReport) return onReport(report)
    if (sender.bundleVersion !== DEVELOPMENT_VERSION) void sendRenderRecord(report, sender)
  }
  return <ScreenReadyContext value={screenReady}>{children}</ScreenReadyContext>
}

/** Sends the record. A full one isn't sent if the host call for the network type fails. */
async function sendRenderRecord(report: RenderReport, sender: RenderSender): Promise<void> {
  if (sender.form === 'short') return track(buildShortRenderRecord(report, sender))
  const record = buildFullRenderRecord(report, sender)
  const info = await getApplicationInfo(isMainland()).catch(() => undefined)
  if (!info) return
  if (info.networkType) record.app_net_status = info.networkType
  track(record)
}
