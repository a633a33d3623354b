import type {AnswerEntry, AnswerItem} from '../../conversation/entries'

export type ItemOf<Kind extends AnswerItem['kind']> = AnswerItem & {kind: Kind}

export interface ItemProps<Kind extends AnswerItem['kind']> {
  item: ItemOf<Kind>
  answer: AnswerEntry
  /** Whether this is the newest answer. In older ones, buttons and list rows are disabled. */
  newest: boolean
}
