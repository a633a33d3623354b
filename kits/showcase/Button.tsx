import {type ButtonProps, Button as SceneButton} from '../scene/Button'

export type {ButtonProps}

/** The scenes' button, which answers again sooner. */
export const Button = ({throttle = true, ...rest}: ButtonProps) => (
  <SceneButton {...rest} throttle={throttle === true ? 300 : throttle} />
)
