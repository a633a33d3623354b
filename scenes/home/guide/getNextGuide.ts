interface Guide {
  id?: string
  screenName?: string
}

/** Returns a screen's first guide that the user hasn't seen yet. */
export const getNextGuide = <G extends Guide>(
  guides: readonly G[] | undefined,
  screenName: string,
  shownIds: readonly unknown[],
): G | undefined => guides?.find(guide => guide.id && guide.screenName === screenName && !shownIds.includes(guide.id))
