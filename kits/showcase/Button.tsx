import {type ButtonProps, Button as SceneButton} from '../scene/Button'
import {getThrottle} from './getThrottle'

export type {ButtonProps}

/** Button of the smart scenes' kit with a shorter throttle, so that it accepts the next tap sooner. */
export const Button = ({throttle, ...rest}: ButtonProps) => <SceneButton {...rest} throttle={getThrottle(throttle)} />
