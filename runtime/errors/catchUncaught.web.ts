import type {FailureHooks} from './catchUncaught'

/** Sets the hooks for uncaught errors and rejections, replacing earlier ones. */
export function catchUncaught({onError, onRejection}: FailureHooks): void {
  window.onerror = (_message, _source, _line, _column, error) => {
    // The browser's own notices, such as those about an unfinished resize, have no error.
    if (error) onError(error)
  }
  window.onunhandledrejection = ({reason}) => onRejection(reason)
}
