import {getSubjectName} from '../../core/getSubjectName'
import type {Subject, SubjectKind} from '../../core/types'

/** Whether the search text occurs in a device's name or model, or in the name of a home or scene. */
export function subjectMatches(subject: Subject, subjectKind: SubjectKind, searchText: string): boolean {
  const compared = subjectKind === 'device' ? [getSubjectName(subject), subject.deviceModel] : [subject.name]
  return compared.some(text => (text ? foldCase(text).includes(foldCase(searchText.trim())) : false))
}

/** Lowercases text for a case-insensitive search. The Turkish `ı` and `İ` also become `i`. */
const foldCase = (text: string) => text.toLowerCase().replace(/ı|i\u0307/g, 'i')
