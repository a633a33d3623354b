import {useState} from 'react'
import {Keyboard} from 'react-native'
import {SearchSheet, type SearchSheetProps} from '../../subjects/SearchSheet'
import {MoreButton, type MoreButtonProps} from './MoreButton'

/** How many rows a list shows in the chat. */
export const ROWS = 5

type MoreSubjectsProps = Pick<SearchSheetProps, 'of' | 'subjects' | 'tap' | 'search' | 'onPick'> &
  Omit<MoreButtonProps, 'onPress'>

/** Leads from the first rows of a list to all of them, in a sheet of its own. */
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
          // A page opens over the sheet; what the agent does shows below it.
          if (list.tap === 'execute') setOpen(false)
          onPick(subject)
        }}
      />
    </>
  )
}
