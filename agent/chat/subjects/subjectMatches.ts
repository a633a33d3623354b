import type {Subject} from '../../core/types'

/** Whether the search text occurs in a device's name or model, or in the name of a home or scene. */
export const subjectMatches = ({name, detail = ''}: Subject, searchText: string): boolean =>
  [name, detail].some(text => text !== '' && foldCase(text).includes(foldCase(searchText.trim())))

/** Lowercases text for a case-insensitive search. The Turkish `ı` and `İ` also become `i`. */
const foldCase = (text: string) => text.toLowerCase().replace(/ı|i\u0307/g, 'i')
