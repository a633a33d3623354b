import type {ItemProps} from './itemProps'
import {OptionButton} from './OptionButton'
import {trackAndOpenLink} from './trackAndOpenLink'

export const LinkButton = ({item: {label, url, variant}, answer: {queryId}, newest}: ItemProps<'link'>) => (
  <OptionButton
    text={label}
    variant={variant}
    disabled={!newest}
    onPress={() => trackAndOpenLink(url, queryId)}
    elementId="ZUZedoz_pressRouteModel_qw88io68"
  />
)
