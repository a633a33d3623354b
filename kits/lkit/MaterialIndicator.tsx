import {Spinner, type SpinnerProps} from '@app/ui/Spinner'

/** Spinner in the form of a rotating arc. */
export const MaterialIndicator = ({color = '#F18D00', size = 40}: Partial<SpinnerProps>) => (
  <Spinner color={color} size={size} />
)
