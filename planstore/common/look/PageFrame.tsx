import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {PageFrame as Frame, type PageFrameProps} from '@app/ui/PageFrame'

/** Page layout of the plan store, in the writing direction of the current language. */
export const PageFrame = (props: Omit<PageFrameProps, 'rtl'>) => <Frame {...props} rtl={usePluginTheme().isRTL} />
