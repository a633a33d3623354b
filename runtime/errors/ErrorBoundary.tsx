import {Component, type ComponentType, type ReactNode} from 'react'
import {type Reporter, reportRejection, reportRenderFailure, reportUncaught} from './boundaryReports'
import {catchUncaught} from './catchUncaught'

export interface FailureViewProps {
  onRetry(): void
  onClose(): void
}

export interface ErrorBoundaryProps extends Reporter {
  children?: ReactNode
  /** Shown instead of crashed children. Without it nothing is shown, as in views embedded in a page of the host. */
  failure?: ComponentType<FailureViewProps>
  /** Called before the crashed children are rendered again. */
  onRetry?(): void
  onClose?(): void
}

/** Reports a plug-in's uncaught errors, and lets the user retry or close a crashed screen. */
export class ErrorBoundary extends Component<ErrorBoundaryProps, {hasError: boolean}> {
  override state = {hasError: false}

  constructor(props: ErrorBoundaryProps) {
    super(props)
    // Errors are reported with the initial props, rejections with the current ones.
    catchUncaught({
      onError: error => reportUncaught(error, props),
      onRejection: value => reportRejection(value, this.props),
    })
  }

  static getDerivedStateFromError() {
    return {hasError: true}
  }

  override componentDidCatch(error: unknown) {
    reportRenderFailure(error, this.props)
  }

  retry = () => {
    this.props.onRetry?.()
    this.setState({hasError: false})
  }

  close = () => this.props.onClose?.()

  override render() {
    const {children, failure: Failure} = this.props
    if (!this.state.hasError) return children
    return Failure ? <Failure onRetry={this.retry} onClose={this.close} /> : null
  }
}
