import {useState} from 'react'
import {Keyboard} from 'react-native'
import {SearchSheet, type SearchSheetProps} from '../../subjects/SearchSheet'
import {MoreButton, type MoreButtonProps} from './MoreButton'

/** Maximum number of rows that a list shows above its `MoreSubjectsButton`. */
export const MAX_ROWS = 5

type MoreSubjectsButtonProps = Pick<SearchSheetProps, 'subjectKind' | 'subjects' | 'tapAction' | 'search' | 'onPick'> &
  Omit<MoreButtonProps, 'onPress'>

/** Button that opens a sheet with the whole list. Shown only if the list has more than `MAX_ROWS` entries. */
export function MoreSubjectsButton({text, elementId, disabled, onPick, ...list}: MoreSubjectsButtonProps) {
  const [isOpen, setOpen] = useState(false)
  if (list.subjects.length <= MAX_ROWS) return null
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
          // Close the sheet, as the agent's reply appears in the chat behind it. For `jump`, a page opens above the
          // sheet, which can stay open.
          if (list.tapAction === 'execute') setOpen(false)
          onPick(subject)
        }}
      />
    </>
  )
}
