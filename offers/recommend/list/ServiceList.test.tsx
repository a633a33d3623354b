import {openComponent} from '@app/workbench/test/openComponent'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {screen, waitFor} from '@testing-library/react'
import {expect, test} from 'vitest'
import {OfferRoot} from '../app/plugin'

test.each(['AddserviceRecommendListPro', 'AddServiceRecommendPage'])(
  '%s refreshes promotion resources after loading its services',
  async component => {
    const phone = simulatePhone()
    openComponent(OfferRoot, component, {did: 'd1'})
    const asked = () => phone.entries('request').map(({method}) => method)
    await waitFor(() =>
      expect(asked()).toEqual([
        'vas.appmanage.GetGeneralVasServiceStrategyInfo',
        'vas.manage.GetGeneralResourceByType',
      ]),
    )
  },
)

test('does not show the cached amount of remaining mobile data', async () => {
  const phone = simulatePhone()
  const open = () => openComponent(OfferRoot, 'AddServiceRecommendPage', {did: 'c31'})
  const {unmount} = open()
  await screen.findByText('0.4 GB')
  unmount()

  phone.set({network: 'none'})
  open()
  await screen.findByText('Mobile data')
  expect(screen.queryByText('0.4 GB')).toBeNull()
})
