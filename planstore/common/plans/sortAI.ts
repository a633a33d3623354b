const displayOrder: readonly unknown[] = ['human', 'pet', 'vehicle', 'parcel']

/** Sorts items by detection type in display order. Drops unknown types and keeps only the last item of each type. */
export const sortAI = <Item extends object>(items: readonly Item[], field: keyof Item): Item[] =>
  displayOrder.flatMap(kind => items.findLast(item => item[field] === kind) ?? [])
