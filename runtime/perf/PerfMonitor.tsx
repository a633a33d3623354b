import {Component, type ComponentType} from 'react'
import {isSampled} from './isSampled'
import {type ScreenFields, sendScreenLoadRecord} from './sendScreenLoadRecord'

export interface MonitoredProps {
  /** Reports that the screen's data has loaded. Only the first call counts. */
  onLoadComplete(fields: ScreenFields): void
}

/** Wraps a screen to report how long it takes until the screen calls `onLoadComplete`. */
export function PerfMonitor<P extends object>(Screen: ComponentType<P & MonitoredProps>): ComponentType<P> {
  'use no memo' // The React Compiler would mistake this function for a component.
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
      void sendScreenLoadRecord({...fields, ...measured})
    }

    override render() {
      return <Screen {...this.props} onLoadComplete={this.onLoadComplete} />
    }
  }
}
