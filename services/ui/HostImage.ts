import {edition} from '@app/runtime/edition/edition'
import {type HostComponent, requireNativeComponent, UIManager} from 'react-native'
import type {FastImageProps} from './FastImage'

const {pictureView} = edition.config

/**
 * Native view of the host app for encrypted images. Undefined if the host lacks it, because rendering an unknown native
 * view crashes the screen.
 */
export const HostImage: HostComponent<FastImageProps> | undefined =
  pictureView && UIManager.getViewManagerConfig(pictureView) ? requireNativeComponent(pictureView) : undefined
