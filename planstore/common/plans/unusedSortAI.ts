const displayOrder: readonly unknown[] = ['human', 'pet', 'vehicle', 'parcel']

/** Sorts items by detection type in display order. Drops unknown types and keeps only the last item of each type. */
export function sortAI<Item extends object>(items: readonly Item[], field: keyof Item): Item[] {
  const lastItems = displayOrder.map(type => items.findLast(item => item[field] === type))
  return lastItems.filter(item => item !== undefined)
}
