import type {AnswerEntry, Item} from '../../conversation/entries'

export type ItemOf<Kind extends Item['kind']> = Item & {kind: Kind}

export interface ItemProps<Kind extends Item['kind']> {
  item: ItemOf<Kind>
  /** The answer that contains the item. */
  answer: AnswerEntry
  /** Whether this is the newest answer. Only that one is interactive. */
  newest: boolean
}
