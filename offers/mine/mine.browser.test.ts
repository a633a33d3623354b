import {openPhone} from '@app/workbench/test/openPhone'
import {expect, test} from 'vitest'
import type {PhoneHandle} from '../../workbench/page/workbench'

declare const phone: PhoneHandle
const LIST = 'vas.userentrance.GetMyVasServiceInfoNeutralization'

test('"Mine" shows a way to services at once, then the user\'s own with price or free trial, and leads to them', async () => {
  const {page, root} = await openPhone('')
  await page.evaluate(list => phone.cloud({answers: {[list]: {serviceList: [null]}}}), LIST)
  await page.evaluate(() => phone.open('app', 'Mine'))
  const mine = await root('AddServiceRecommendFromMy')
  await mine.getByText('Level up your security').first().waitFor()
  await mine.getByText(/^Starting at \$[\d.]+\/day>$/).waitFor()

  await page.evaluate(() => phone.cloud({answers: {}}))
  await page.getByText('Refresh the services').click()
  await mine.getByText('Free Trial>').waitFor()
  await mine.getByText('Cloud plan').click()
  await expect
    .poll(() => page.evaluate(() => phone.containers.map(({component}) => component)))
    .toContain('vipStrategyIndex')
})
