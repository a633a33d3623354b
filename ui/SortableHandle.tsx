import Sortable from 'react-native-sortables'

/** Handle by which a row is dragged in a `SortableList` with `hasHandles`. */
export const SortableHandle = Sortable.Handle
