const kinds: readonly unknown[] = ['human', 'pet', 'vehicle', 'parcel']

/** The kinds of detection in the order in which they are shown; of two that are equal the last, and no others. */
export const sortAI = <Item extends object>(items: readonly Item[], field: keyof Item): Item[] =>
  kinds.flatMap(kind => items.findLast(item => item[field] === kind) ?? [])
