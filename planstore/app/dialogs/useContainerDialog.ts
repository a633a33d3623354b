import {useEffect, useState} from 'react'
import {type ContainerDialogs, offerDialog, useContainer} from '../../core/containers'

/**
 * Makes a dialog available to the screens of this container. `create` runs once, so its functions may only set state.
 */
export function useContainerDialog<K extends keyof ContainerDialogs>(
  name: K,
  create: () => NonNullable<ContainerDialogs[K]>,
): void {
  const container = useContainer()
  const [dialog] = useState(create)
  useEffect(() => offerDialog(container, name, dialog), [container, name, dialog])
}
