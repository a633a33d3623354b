import {useEffect, useState} from 'react'
import {type ContainerDialogs, offerDialog, useContainer} from '../../core/containers'

/** Offers a dialog to the screens of this container. It is made once, so it only sets state. */
export function useContainerDialog<K extends keyof ContainerDialogs>(
  name: K,
  create: () => NonNullable<ContainerDialogs[K]>,
): void {
  const container = useContainer()
  const [dialog] = useState(create)
  useEffect(() => offerDialog(container, name, dialog), [container, name, dialog])
}
