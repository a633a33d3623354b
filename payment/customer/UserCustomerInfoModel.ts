export interface CustomerFieldState {
  value: string
  /** ISO code, only set on the `country` field. */
  code?: string
  show: boolean
  /** Whether the purchase button stays disabled while this field is empty. */
  necessary: boolean
  /** Whether the value failed its last validation. */
  isInvalid: boolean
}
export type CustomerFieldKey = 'country' | 'name' | 'email' | 'minorPhone' | 'majorPhone' | 'phone'
export type CustomerFields = Record<CustomerFieldKey, CustomerFieldState>

const field = (more: Partial<CustomerFieldState> = {}): CustomerFieldState => ({
  value: '',
  show: true,
  necessary: true,
  isInvalid: false,
  ...more,
})

const initial = {
  CPFinfo: {
    country: field({code: ''}),
    name: field(),
    email: field(),
    minorPhone: field(),
    majorPhone: field(),
    // Unused, because the form has separate fields for the area code and the number.
    phone: field({show: false, necessary: false}),
  } as CustomerFields,
  common: {errMsg: ''},
}
export type CustomerInfoState = typeof initial

/** Store model with the buyer's data while the form is open. Plug-ins that take payments register it in their store. */
export const UserCustomerInfoModel = {
  state: initial,
  reducers: {
    updateCPFField(
      state: CustomerInfoState,
      {key, field}: {key: CustomerFieldKey; field: Partial<CustomerFieldState>},
    ): CustomerInfoState {
      return {...state, CPFinfo: {...state.CPFinfo, [key]: {...state.CPFinfo[key], ...field}}}
    },
    setCPFinfo: (state: CustomerInfoState, fields: Partial<CustomerFields>): CustomerInfoState => ({
      ...state,
      CPFinfo: {...state.CPFinfo, ...fields},
    }),
    setErrMsg: (state: CustomerInfoState, errMsg: string): CustomerInfoState => ({...state, common: {errMsg}}),
    resetForm: (): CustomerInfoState => initial,
  },
}
