import {t} from '@app/runtime/i18n/t'
import {showOpenFailure} from '@app/services/base/showOpenFailure'
import {ProportionalImage} from '@app/ui/ProportionalImage'
import {useWindowDimensions} from 'react-native'
import {postNative} from '../../core/bridge'
import {openLink} from '../../core/openLink'
import type {ImageBlock} from './parsePromotionPage'

function openImageLink({link, linkType}: ImageBlock): void {
  if (linkType === 'h5') openLink(link)
  // The host runs the operation that the link names. It has none for a web address.
  else if (linkType === 'rn' && !isWebUrl(link)) postNative(link).catch(showOpenFailure)
}

const isWebUrl = (link: string) => /^\s*https?:\/\//i.test(link)

/** Full-width image, which may link to a web page or to a page of the host app. */
export function ImageLink({block}: {block: ImageBlock}) {
  const {width} = useWindowDimensions()
  const hasLink = block.link.trim() !== ''
  return (
    <ProportionalImage
      source={{uri: block.url}}
      elementId="AddservicePromotion_picture_4skb81"
      aria-label={hasLink ? t('message_message_godetail') : ''}
      onPress={hasLink ? () => openImageLink(block) : undefined}
      style={{width}}
    />
  )
}
