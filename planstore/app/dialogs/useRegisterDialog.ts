import {useEffect, useState} from 'react'
import {type ContainerDialogs, registerDialog, useContainer} from '../../core/containers'

/**
 * Makes a dialog available to the screens of this container. `create` runs only once, so the functions it returns may
 * set state but not read it.
 */
export function useRegisterDialog<K extends keyof ContainerDialogs>(
  name: K,
  create: () => NonNullable<ContainerDialogs[K]>,
): void {
  const container = useContainer()
  const [dialog] = useState(create)
  useEffect(() => registerDialog(container, name, dialog), [container, name, dialog])
}
