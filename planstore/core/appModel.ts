import {UserCustomerInfoModel} from '@app/payment/customer/UserCustomerInfoModel'
import type {Models} from '@app/runtime/store/createModel'
import {createPluginStore} from '@app/runtime/store/createPluginStore'
import {app} from './models/app'
import {dataCache} from './models/dataCache'
import {vasGoodsDataCache} from './models/goodsCache'
import {inspectConfig} from './models/inspectConfig'
import {orderData} from './models/orderData'
import {preCheck} from './models/preCheck'
import {userLevelData} from './models/userLevelData'

const models = {
  app,
  dataCache,
  inspectConfig,
  orderData,
  preCheck,
  userLevelData,
  vasGoodsDataCache,
  UserCustomerInfoModel,
}
type OwnModels = typeof models
interface RootModel extends Models<RootModel>, OwnModels {}

/** Key, prefix and the names of the stored models stay: phones hold state under them. */
export const planStore = createPluginStore<RootModel>(models, {
  key: 'vipStrategy',
  keyPrefix: 'addService_',
  whitelist: ['dataCache', 'vasGoodsDataCache'],
})
export const {dispatch, readApp, useApp, readStore, useStore} = planStore
