import Sortable from 'react-native-sortables'

/** The part of a row by which it is dragged, in a `SortableList` with `handles`. */
export const SortableHandle = Sortable.Handle
