import {LNavigationHeader as Header, type LNavigationHeaderProps} from '../lkit/LNavigationHeader'

export type {LNavigationHeaderProps}

/** The shared bar, whose back button has an analytics element id of its own. */
export const LNavigationHeader = (props: LNavigationHeaderProps) => (
  <Header backId="orvelRn_header-back_515712" {...props} />
)
