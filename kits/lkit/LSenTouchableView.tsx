import {LTouchableView, type LTouchableViewProps} from './LTouchableView'

export interface LSenTouchableViewProps extends Omit<LTouchableViewProps, 'elementId'> {
  /** What its presses are reported under. */
  analyticsParams: {element_id: string}
}

/** The kit's touchable for presses that must be reported. */
export const LSenTouchableView = ({analyticsParams, ...props}: LSenTouchableViewProps) => (
  <LTouchableView {...props} elementId={analyticsParams.element_id} />
)
