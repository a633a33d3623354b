import {LNavigationHeader as Header, type LNavigationHeaderProps} from '../lkit/LNavigationHeader'

export type {LNavigationHeaderProps}

/** Navigation header of `lkit`, with a different analytics element ID for the back button. */
export const LNavigationHeader = (props: LNavigationHeaderProps) => (
  <Header backId="orvelRn_header-back_515712" {...props} />
)
