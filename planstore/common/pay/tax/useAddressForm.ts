import {reportError} from '@app/runtime/errors/reportError'
import {useOnMount} from '@app/runtime/screen/useOnMount'
import {useState} from 'react'
import {parseStrings} from '../../../core/records/fields'
import {getUserRegions} from '../../../core/services/orders'
import {OTHER_COUNTRY, type TaxAddress} from './taxAddress'

/** State of the address form. Until the user edits the address, the form shows the one that is taxed. */
export function useAddressForm(taxedAddress: TaxAddress) {
  const [draft, setDraft] = useState<TaxAddress>()
  /** Regions by country code, so that users can try another country and switch back. */
  const [regions, setRegions] = useState<Record<string, string[]>>({})
  const address = draft ?? taxedAddress
  const regionsOfCountry = regions[address.country]

  async function loadRegions(country: string) {
    if (!country || country === OTHER_COUNTRY) return
    try {
      const response = await getUserRegions({country})
      const loaded = parseStrings(response.regions)
      setRegions(latest => ({...latest, [country]: loaded}))
    } catch (failure) {
      reportError(failure)
    }
  }
  useOnMount(() => void loadRegions(address.country))

  const edit = (change: Partial<TaxAddress>) => setDraft(latest => ({...(latest ?? taxedAddress), ...change}))

  return {
    address,
    regions: regionsOfCountry ?? [],
    edit,
    chooseCountry(country: string) {
      edit({country, region: country === address.country ? address.region : ''})
      void loadRegions(country)
    },
    /** Repeats the request for the regions if it has failed. */
    retryRegions() {
      if (!regionsOfCountry) void loadRegions(address.country)
    },
    /** Drops the user's changes. */
    discard: () => setDraft(undefined),
  }
}
