interface Guide {
  id?: string
  screenName?: string
}

/** The first guide of a screen that the user has not seen yet. */
export const nextGuide = <G extends Guide>(
  guides: readonly G[] | undefined,
  screenName: string,
  shownIds: readonly unknown[],
): G | undefined => guides?.find(guide => guide.id && guide.screenName === screenName && !shownIds.includes(guide.id))
