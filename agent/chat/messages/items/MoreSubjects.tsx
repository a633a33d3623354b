import {useState} from 'react'
import {Keyboard} from 'react-native'
import {SearchSheet, type SearchSheetProps} from '../../subjects/SearchSheet'
import {MoreButton, type MoreButtonProps} from './MoreButton'

/** Maximum number of rows that a list shows in the chat. */
export const ROWS = 5

type MoreSubjectsProps = Pick<SearchSheetProps, 'of' | 'subjects' | 'tap' | 'search' | 'onPick'> &
  Omit<MoreButtonProps, 'onPress'>

/** Button that opens a sheet with the whole list, if that has more than `ROWS` entries. */
export function MoreSubjects({text, elementId, disabled, onPick, ...list}: MoreSubjectsProps) {
  const [isOpen, setOpen] = useState(false)
  if (list.subjects.length <= ROWS) return null
  const open = () => {
    Keyboard.dismiss()
    setOpen(true)
  }
  return (
    <>
      <MoreButton text={text} elementId={elementId} disabled={disabled} onPress={open} />
      <SearchSheet
        {...list}
        visible={isOpen && !disabled}
        onClose={() => setOpen(false)}
        onPick={subject => {
          // The agent's reply appears in the chat below the sheet, so close the sheet. A page opens above it, so the
          // sheet can stay.
          if (list.tap === 'execute') setOpen(false)
          onPick(subject)
        }}
      />
    </>
  )
}
