import {useDispatch, useSelector} from 'react-redux'
import type {CustomerFieldKey, CustomerFieldState, CustomerFields, CustomerInfoState} from './UserCustomerInfoModel'

/** The form's fields in the store of the plug-in that pays, where they lie under `model`. */
export function useCustomerFields(model: string) {
  const fields = useSelector<Record<string, CustomerInfoState>, CustomerFields | undefined>(
    state => state[model]?.CPFinfo,
  )
  const dispatch = useDispatch()
  return {
    fields,
    change: (key: CustomerFieldKey, field: Partial<CustomerFieldState>) =>
      dispatch({type: `${model}/updateCPFField`, payload: {key, field}}),
    reset: () => dispatch({type: `${model}/resetForm`}),
  }
}
