import {press, text, waitForText} from '@app/workbench/test/browserHelpers'
import {openPhone} from '@app/workbench/test/openPhone'
import {expect, test} from 'vitest'

const LIST = 'vas.userentrance.GetMyVasServiceInfoNeutralization'

test("the Mine page shows an introduction, then the user's services, and opens the tapped one", async () => {
  const {page, root} = await openPhone('')
  await page.evaluate(list => phone.cloud({answers: {[list]: {serviceList: [null]}}}), LIST)
  await page.evaluate(() => phone.open('app', 'Mine'))
  const mine = await root('AddServiceRecommendFromMy')
  await waitForText(mine, 'Level up your security')
  await waitForText(mine, /^Starting at \$[\d.]+\/day>$/)

  await page.evaluate(() => phone.cloud({answers: {}}))
  await press(text(page, 'Refresh services'))
  await waitForText(mine, 'Free Trial>')
  await press(text(mine, 'Cloud plan'))
  await expect
    .poll(() => page.evaluate(() => phone.containers().map(({component}) => component)))
    .toContain('vipStrategyIndex')
})
