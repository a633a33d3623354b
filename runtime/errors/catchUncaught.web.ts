import type {FailureHooks} from './catchUncaught'

/** The hooks given last are the ones called. */
export function catchUncaught({onError, onRejection}: FailureHooks): void {
  window.onerror = (_message, _source, _line, _column, error) => {
    // Notices of the browser's own, such as an unfinished resize, carry no error.
    if (error) onError(error)
  }
  window.onunhandledrejection = ({reason}) => onRejection(reason)
}
