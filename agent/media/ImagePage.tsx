import type {ScreenProps} from '@app/runtime/screen/routes'
import {useScrollLock} from '@app/ui/useScrollLock'
import {Gallery} from 'react-native-zoom-toolkit'
import type {Routes} from '../core/routes'
import {GalleryImage, MAX_ZOOM} from './GalleryImage'
import {ViewerFrame} from './ViewerFrame'

/** Viewer for the images of an answer. The user can swipe through them and zoom. */
export function ImagePage({route}: ScreenProps<Routes, 'ImagePage'>) {
  const images = getShownImages(route.params)
  // Without this, Android would mistake panning a zoomed image for the back gesture.
  const lockScroll = useScrollLock()
  return (
    <ViewerFrame screenName="ImagePage">
      {images.length > 0 && (
        <Gallery
          data={images}
          initialIndex={images.indexOf(route.params.innerImageURL)}
          maxScale={MAX_ZOOM}
          tapOnEdgeToItem={false}
          renderItem={renderImage}
          onZoomBegin={() => lockScroll(true)}
          onZoomEnd={() => lockScroll(false)}
        />
      )}
    </ViewerFrame>
  )
}

/** Returns all images to swipe through, or only the opened image if it isn't among them. */
function getShownImages({innerImageURL, innerImageUrls = []}: Routes['ImagePage']): string[] {
  if (innerImageUrls.includes(innerImageURL)) return [...innerImageUrls]
  return innerImageURL ? [innerImageURL] : []
}

const renderImage = (uri: string) => <GalleryImage uri={uri} />
