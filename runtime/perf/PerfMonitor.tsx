import {Component, type ComponentType} from 'react'
import {isSampled} from './isSampled'
import {type ScreenFields, sendScreenRecord} from './screenRecord'

export interface Monitored {
  /** Call this when the screen's data has loaded. Only the first call counts. */
  onLoadComplete(fields: ScreenFields): void
}

/** Passes `onLoadComplete` to a screen, and reports how long it took until the screen called it. */
export function PerfMonitor<P extends object>(Screen: ComponentType<P & Monitored>): ComponentType<P> {
  'use no memo' // It creates components but isn't one itself.
  return class extends Component<P> {
    start = Date.now()
    renders = 1
    isDone = false

    override componentDidUpdate() {
      this.renders += 1
    }

    onLoadComplete = (fields: ScreenFields) => {
      if (this.isDone) return
      this.isDone = true
      if (typeof fields.samplingValue === 'number' && !isSampled(fields.samplingValue)) return
      const measured = {f_loading_interaction: Date.now() - this.start, f_render_total: this.renders}
      void sendScreenRecord({}, fields, measured)
    }

    override render() {
      return <Screen {...this.props} onLoadComplete={this.onLoadComplete} />
    }
  }
}
