import {compareVersions} from '@app/runtime/utils/compareVersions'

// What the frames of both plug-ins could use, and neither does yet.

const PLACES = 10

/** Lets one caller at a time renew something. A few may wait, and the last to come is let in first. */
export class RefreshLock {
  private locked = false
  private lockQueue: (() => void)[] = []

  /** Whether the caller holds the lock, and must open it again. */
  async lock(): Promise<boolean> {
    if (!this.locked) {
      this.locked = true
      return true
    }
    if (this.lockQueue.length >= PLACES) return false
    await new Promise<void>(letIn => this.lockQueue.push(letIn))
    return true
  }

  /** Whoever is let in takes over the closed lock: nobody else can come between. */
  unlock(): void {
    const letIn = this.lockQueue.pop()
    if (letIn) letIn()
    else this.locked = false
  }
}

/** The version may stand among words; without one, the caller's own answer holds. */
const supports = (minimum: string, version = '', otherwise = false): boolean =>
  version ? compareVersions(minimum, version.replace(/[^\d.]/g, '')) : otherwise

/** Whether the host can lay the offer of a plan over its pages. */
export const supportVasModal = (version?: string, otherwise?: boolean) => supports('9.2.3', version, otherwise)

/** Whether the host tells of its dark mode. */
export const supportGetDarkLight = (version?: string, otherwise?: boolean) => supports('9.3.4', version, otherwise)

/** The host's mode: "light" where it can't tell. */
export async function getDarkLight(
  getApplicationInfo: () => Promise<{darkMode?: string}>,
  version?: string,
): Promise<string> {
  if (!supportGetDarkLight(version)) return 'light'
  const info = await getApplicationInfo().catch(() => undefined)
  return info?.darkMode || 'light'
}
