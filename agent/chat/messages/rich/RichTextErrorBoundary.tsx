import {reportError} from '@app/runtime/errors/reportError'
import {t} from '@app/runtime/i18n/t'
import {Component, type ReactNode} from 'react'
import {CardText} from '../../common/CardText'

/** Error boundary that keeps the chat working when a message or a part of it fails to render. */
export class RichTextErrorBoundary extends Component<{children: ReactNode}, {hasError: boolean}> {
  override state = {hasError: false}

  static getDerivedStateFromError() {
    return {hasError: true}
  }

  override componentDidCatch(error: unknown) {
    reportError(error)
  }

  override render() {
    if (!this.state.hasError) return this.props.children
    return <CardText>{t('costumer_service_error_repairing_input_human_assistant')}</CardText>
  }
}
