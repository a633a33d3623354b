import {type ListViewProps, ListView as SceneListView} from '../scene/ListView'
import {Empty} from './Empty'

export type {ListViewProps}

/** `ListView` of the smart scenes' kit, with this kit's `Empty` for loading errors. */
export const ListView = <T,>({errorView, ...rest}: ListViewProps<T>) => (
  <SceneListView errorView={errorView ?? <Empty type="network" />} {...rest} />
)
