/*
 * Hands images to `LImage`, with `throttle` first resolved by `getThrottle`.
 */
import {LImage, type LImageProps} from '../lkit/LImage'
import {getThrottle} from './getThrottle'

export type ImageProps = LImageProps

export const Image = ({throttle, ...props}: ImageProps) => <LImage {...props} throttle={getThrottle(throttle)} />
