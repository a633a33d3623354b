import {type ButtonProps, Button as SceneButton} from '../scene/Button'

export type {ButtonProps}

/** Button of the smart scenes' kit with a shorter throttle, so that it accepts the next tap sooner. */
export const Button = ({throttle = true, ...rest}: ButtonProps) => (
  <SceneButton {...rest} throttle={throttle === true ? 300 : throttle} />
)
