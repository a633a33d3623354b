import {GuideHighlight, type HighlightOptions} from './GuideHighlight'
import {NextGuide} from './NextGuide'

interface GuidePopupProps extends HighlightOptions {
  /** Element to highlight immediately. If omitted, the screen's next guide is shown first. */
  elementId?: string
}

/** Guide to a feature of the current screen, or only the highlight of the element that a guide has described. */
export const GuidePopup = ({elementId, ...options}: GuidePopupProps) =>
  elementId ? <GuideHighlight elementId={elementId} {...options} /> : <NextGuide {...options} />
