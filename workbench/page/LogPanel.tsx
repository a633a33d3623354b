import {useDeferredValue, useState} from 'react'
import type {Entry} from '../host/types'
import {describeEntry} from './describeEntry'
import {JsonView} from './JsonView'
import {usePhoneState} from './usePhoneState'
import {phone} from './workbench'

const kindLabels = {call: 'Host call', request: 'Server', record: 'Analytics', event: 'Event'}
const MAX_SHOWN_ENTRIES = 200

/** Log of host calls, server requests, analytics events and host events, newest first. */
export function LogPanel() {
  const log = useDeferredValue(usePhoneState('log'))
  const [kind, setKind] = useState<Entry['kind']>()
  const lines = log.filter(entry => !kind || entry.kind === kind)
  return (
    <section className="panel log" aria-label="Log">
      <nav>
        <button type="button" aria-pressed={!kind} onClick={() => setKind(undefined)}>
          All
        </button>
        {Object.entries(kindLabels).map(([name, label]) => (
          <button key={name} type="button" aria-pressed={kind === name} onClick={() => setKind(name as Entry['kind'])}>
            {label}
          </button>
        ))}
        <button type="button" className="end" onClick={phone.clearLog}>
          Clear
        </button>
      </nav>
      <div className="scroll">
        {lines.length === 0 && <p className="hint">Host calls, server requests and events appear here</p>}
        {lines
          .slice(-MAX_SHOWN_ENTRIES)
          .reverse()
          .map(entry => (
            <LogLine key={entry.id} entry={entry} />
          ))}
        {lines.length > MAX_SHOWN_ENTRIES && (
          <p className="hint">{lines.length - MAX_SHOWN_ENTRIES} earlier entries hidden</p>
        )}
      </div>
    </section>
  )
}

function LogLine({entry}: {entry: Entry}) {
  const [isOpen, setOpen] = useState(false)
  const {title, outcome, failed, details} = describeEntry(entry)
  return (
    <details className={failed ? 'failed' : ''} onToggle={event => setOpen(event.currentTarget.open)}>
      <summary>
        <time>{new Date(entry.at).toLocaleTimeString('en-GB')}</time>
        <span className={`kind ${entry.kind}`}>{kindLabels[entry.kind]}</span>
        <b>{title}</b>
        <span className="outcome">{outcome}</span>
      </summary>
      {isOpen && <JsonView value={details} />}
    </details>
  )
}
