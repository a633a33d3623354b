import {RichContent} from './RichContent'
import {RichTextErrorBoundary} from './RichTextErrorBoundary'

export interface RichTextProps {
  /** File blocks and emoji are elements of their own already. */
  html: string
  /** Goes before addresses that have none. */
  host?: string
  /** Files of earlier conversations can't be loaded any more. */
  isHistory?: boolean
}

/** An answer that came as HTML, drawn with the app's own views: nothing in it can run. */
export const RichText = (props: RichTextProps) =>
  props.html ? (
    <RichTextErrorBoundary>
      <RichContent {...props} />
    </RichTextErrorBoundary>
  ) : null
