import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {PageFrame as Frame, type PageFrameProps} from '@app/ui/PageFrame'

/** The frame of the store's pages, which run as the language does. */
export const PageFrame = (props: Omit<PageFrameProps, 'rtl'>) => <Frame {...props} rtl={usePluginTheme().isRTL} />
