import {edition} from '@app/runtime/edition/edition'
import {type HostComponent, requireNativeComponent, UIManager} from 'react-native'
import type {FastImageProps} from './FastImage'

const {pictureView} = edition.config

/** The app's own view for encrypted pictures, if it has one: React Native ends the page over a view that the app lacks. */
export const HostPicture: HostComponent<FastImageProps> | undefined =
  pictureView && UIManager.getViewManagerConfig(pictureView) ? requireNativeComponent(pictureView) : undefined
