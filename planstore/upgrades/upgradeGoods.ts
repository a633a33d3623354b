import type {Goods} from '../core/goods/types'
import {gradeRank, isSameGrade} from '../core/grades/grades'

/** Returns a tab for each grade on offer, lowest first. Empty if all offers have the same grade. */
export function getUpgradeTabs(offers: readonly Goods[]): string[] {
  const grades = [...new Set(offers.map(({grade}) => grade))]
  if (grades.length < 2) return []
  return grades.sort((one, other) => gradeRank(one, 'first') - gradeRank(other, 'first'))
}

export const getTabOffers = (offers: readonly Goods[], tab: string | undefined): readonly Goods[] =>
  tab ? offers.filter(({grade}) => isSameGrade(grade, tab)) : offers

/** Returns the tab of the requested grade, or else the first one. */
export const getInitialTab = (tabs: readonly string[], wanted = ''): string | undefined =>
  tabs.find(tab => isSameGrade(tab, wanted)) ?? tabs[0]

/** Returns the offer that is selected by default. */
export const getInitialOffer = (offers: readonly Goods[], initLevel?: string): Goods | undefined =>
  getTabOffers(offers, getInitialTab(getUpgradeTabs(offers), initLevel))[0] ?? offers[0]
