import {Spinner, type SpinnerProps} from '@app/ui/Spinner'

/** A spinning arc. */
export const MaterialIndicator = ({color = '#F18D00', size = 40}: Partial<SpinnerProps>) => (
  <Spinner color={color} size={size} />
)
