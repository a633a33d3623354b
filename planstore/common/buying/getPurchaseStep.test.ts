import {expect, test} from 'vitest'
import {getPurchaseStep, type PurchaseFacts, type PurchaseStep} from './getPurchaseStep'

const ACCOUNT_WITHOUT_EMAIL = 'thirdAccount'
const allFacts = {unlimitedFlow: true, mobileData: true, free: true, unused: true, upgrade: true}

// In order of precedence. Each row's facts also call for the later steps, as far as a single `reason` allows.
test.each<[PurchaseStep, PurchaseFacts]>([
  ['bindEmail', {...allFacts, reason: ACCOUNT_WITHOUT_EMAIL}],
  ['noDevice', {...allFacts, reason: 'noValidDevice'}],
  ['unlimitedFlow', allFacts],
  ['mobileData', {mobileData: true, free: true, unused: true, upgrade: true}],
  ['free', {free: true, unused: true, upgrade: true}],
  ['unused', {unused: true, upgrade: true}],
  ['upgrade', {upgrade: true}],
  ['go', {}],
])('returns "%s" before any later step', (step, facts) => {
  expect(getPurchaseStep(facts)).toBe(step)
})

test('ignores unknown reasons of the server', () => {
  expect(getPurchaseStep({reason: 'anything else'})).toBe('go')
})
