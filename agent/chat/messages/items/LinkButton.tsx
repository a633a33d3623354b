import type {ItemProps} from './itemProps'
import {OptionButton} from './OptionButton'
import {openLink} from './openLink'

export const LinkButton = ({item: {label, url, look}, answer: {queryId}, newest}: ItemProps<'link'>) => (
  <OptionButton
    text={label}
    look={look}
    disabled={!newest}
    onPress={() => openLink(url, queryId)}
    elementId="ZUZedoz_pressRouteModel_qw88io68"
  />
)
