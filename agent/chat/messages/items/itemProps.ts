import type {AnswerEntry, Item} from '../../conversation/entries'

export type ItemOf<Kind extends Item['kind']> = Item & {kind: Kind}

export interface ItemProps<Kind extends Item['kind']> {
  item: ItemOf<Kind>
  /** The answer that it is a piece of. */
  answer: AnswerEntry
  /** Only the newest answer can be operated. */
  newest: boolean
}
