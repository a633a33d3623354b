import {type ListViewProps, ListView as SceneListView} from '../scene/ListView'
import {Empty} from './Empty'

export type {ListViewProps}

/** The smart scenes' list, with this kit's view for loading errors. */
export const ListView = <T,>({errorView, ...rest}: ListViewProps<T>) => (
  <SceneListView errorView={errorView ?? <Empty type="network" />} {...rest} />
)
