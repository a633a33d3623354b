import type {Operation} from './types'

export const families: Record<string, Operation> = {
  'deviceHome/getCurrentFamilyInfo': async (_params, {phone}) => {
    const chosen = phone.state.settings.family
    const family = (await phone.families).find(({familyId}) => familyId === chosen)
    return family ? {...family, familyName: family.name} : {familyId: '-1'}
  },
  'deviceHome/updateSelectedFamily': ({familyId = ''}, {phone}) => phone.set({family: familyId}),
}
