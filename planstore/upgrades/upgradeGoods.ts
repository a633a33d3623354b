import type {Goods} from '../core/goods/types'
import {gradeRank, sameGrade} from '../core/grades/grades'

const own = ['Basic', 'Plus', 'Pro'] as const
/** Grades without a tab of their own share the first. */
export type Tab = 'default' | (typeof own)[number]

export const tabOf = (grade: unknown): Tab => own.find(tab => sameGrade(tab, grade)) ?? 'default'

/** One tab for each grade on offer, so there may be two for others; none where all have the same. */
export function upgradeTabs(offers: readonly Goods[]): Tab[] {
  const grades = [...new Set(offers.map(({grade}) => grade))]
  if (grades.length < 2) return []
  return grades.sort((one, other) => gradeRank(one, 'first') - gradeRank(other, 'first')).map(tabOf)
}

export const offersOfTab = (offers: readonly Goods[], tab: Tab | undefined): readonly Goods[] =>
  tab ? offers.filter(({grade}) => tabOf(grade) === tab) : offers

/** The tab to open with: that of a wanted grade, if it is offered. */
export function firstTab(tabs: readonly Tab[], wanted = ''): Tab | undefined {
  const tab = tabOf(wanted)
  return wanted && tabs.includes(tab) ? tab : tabs[0]
}

/** The offer that is chosen at first. */
export const firstOffer = (offers: readonly Goods[], initLevel?: string): Goods | undefined =>
  offersOfTab(offers, firstTab(upgradeTabs(offers), initLevel))[0] ?? offers[0]
