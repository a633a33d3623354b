import {press, text, waitForText} from '@app/workbench/test/browserHelpers'
import {openPhone} from '@app/workbench/test/openPhone'
import {expect, test} from 'vitest'

const GET_SERVICES = 'vas.userentrance.GetMyVasServiceInfoNeutralization'
/** Malformed record, which doesn't count as a service. */
const brokenRecord = null

test('shows an introduction until the user has services, which lead to the plan store', async () => {
  const phone = await openPhone()
  await phone.cloud({answers: {[GET_SERVICES]: {serviceList: [brokenRecord]}}})
  // The host app's page for the user's profile, which contains the services.
  const profile = await phone.open('app', 'Mine')
  const services = await phone.screen('AddServiceRecommendFromMy')
  await waitForText(services, 'Level up your security')
  await waitForText(services, /^Starting at \$[\d.]+\/day>$/)

  // From now on, the server returns the sample user's services, one of which has a free trial.
  await phone.cloud({answers: {}})
  await press(text(profile, 'Refresh services'))
  await waitForText(services, 'Free Trial>')
  await press(text(services, 'Cloud plan'))
  await expect.poll(phone.containers).toContainEqual(expect.objectContaining({component: 'vipStrategyIndex'}))
})
