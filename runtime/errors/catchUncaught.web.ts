import type {FailureHooks} from './catchUncaught'

/** Sets the hooks for uncaught errors and rejections, replacing earlier ones. */
export function catchUncaught({onError, onRejection}: FailureHooks): void {
  window.onerror = (_message, _source, _line, _column, error) => {
    // Browser warnings, such as the one about a `ResizeObserver` loop, come without an error and aren't reported.
    if (error) onError(error)
  }
  window.onunhandledrejection = ({reason}) => onRejection(reason)
}
