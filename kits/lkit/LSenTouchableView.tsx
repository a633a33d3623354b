import {LTouchableView, type LTouchableViewProps} from './LTouchableView'

export interface LSenTouchableViewProps extends Omit<LTouchableViewProps, 'elementId'> {
  /** Analytics element ID that taps are reported with. */
  analyticsParams: {element_id: string}
}

/** Touchable whose taps are reported to analytics. */
export const LSenTouchableView = ({analyticsParams, ...props}: LSenTouchableViewProps) => (
  <LTouchableView {...props} elementId={analyticsParams.element_id} />
)
