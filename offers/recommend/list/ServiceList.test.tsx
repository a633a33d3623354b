import {sampleCameras} from '@app/workbench/cloud/household/sampleCameras'
import {late} from '@app/workbench/cloud/responses'
import {openComponent} from '@app/workbench/test/openComponent'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {screen, waitFor} from '@testing-library/react'
import {expect, test} from 'vitest'
import {OfferRoot} from '../app/plugin'

const GET_SERVICES = 'vas.appmanage.GetGeneralVasServiceStrategyInfo'

// The list itself doesn't use these colors, but the strips on the host's pages do.
test.each(['AddserviceRecommendListPro', 'AddServiceRecommendPage'])(
  '%s loads its services before it refreshes the colors of promotions',
  async component => {
    const phone = simulatePhone()
    phone.cloud({answers: {[GET_SERVICES]: late(500)}})
    openComponent(OfferRoot, component, sampleCameras.frontDoor)
    await waitFor(() => expect(phone.requests('vas.manage.GetGeneralResourceByType')).toHaveLength(1))
    // If both requests were sent at once, this one wouldn't have a response yet.
    expect(phone.requests(GET_SERVICES)).toMatchObject([{status: 200}])
  },
)

test('does not show the cached amount of remaining mobile data', async () => {
  const phone = simulatePhone()
  const cameraWithMobileData = sampleCameras.encrypted
  const remainingData = '0.4 GB'
  const {unmount} = openComponent(OfferRoot, 'AddServiceRecommendPage', cameraWithMobileData)
  await screen.findByText(remainingData)
  unmount()

  phone.set({network: 'none'})
  openComponent(OfferRoot, 'AddServiceRecommendPage', cameraWithMobileData)
  await screen.findByText('Mobile data')
  expect(screen.queryByText(remainingData)).toBeNull()
})
