import {compareVersions} from '@app/runtime/utils/compareVersions'

// Helpers that both offer plug-ins could use, but neither does yet.

const MAX_WAITING = 10

/** Lock that lets one caller at a time refresh something. Up to ten more can wait, and the latest goes first. */
export class RefreshLock {
  private locked = false
  private lockQueue: (() => void)[] = []

  /** Resolves to whether the caller got the lock. If so, it must call `unlock` afterwards. */
  async lock(): Promise<boolean> {
    if (!this.locked) {
      this.locked = true
      return true
    }
    if (this.lockQueue.length >= MAX_WAITING) return false
    await new Promise<void>(letIn => this.lockQueue.push(letIn))
    return true
  }

  /** Hands the lock to the latest waiting caller without releasing it, so that nobody else can take it in between. */
  unlock(): void {
    const letIn = this.lockQueue.pop()
    if (letIn) letIn()
    else this.locked = false
  }
}

/**
 * Whether `version` is at least `minimum`, ignoring any text around the number. Returns the fallback if there is no
 * version.
 */
const isVersionSupported = (minimum: string, version = '', fallback = false): boolean =>
  version ? compareVersions(minimum, version.replace(/[^\d.]/g, '')) : fallback

/** Whether the host can show a plan offer over its pages. */
export const supportVasModal = (version?: string, fallback?: boolean) => isVersionSupported('9.2.3', version, fallback)

/** Whether the host can report its dark mode. */
export const supportGetDarkLight = (version?: string, fallback?: boolean) =>
  isVersionSupported('9.3.4', version, fallback)

/** Fetches the host's color mode. Returns "light" if the host can't report it. */
export async function getDarkLight(
  getApplicationInfo: () => Promise<{darkMode?: string}>,
  version?: string,
): Promise<string> {
  if (!supportGetDarkLight(version)) return 'light'
  const info = await getApplicationInfo().catch(() => undefined)
  return info?.darkMode || 'light'
}
