import {createPortal} from '@app/ui/createPortal'

/** The layer above the screens, one for each module key; `LProvider` draws it. */
export const {portal: LPortal, PortalHost: LPortalHost} = createPortal()
