import {protectModuleConfig} from '../settings/config'

// The server's methods expect the App Store status under different names and as different types.

export const getNumericAppleFlag = () => ({appleFlag: protectModuleConfig.appleFlag})

export const getStringAppleFlag = () => ({appleFlag: String(protectModuleConfig.appleFlag === 1)})

export function getAppleAccountFields() {
  const {appleFlag, supportApplePromotion, isNewAppleId} = protectModuleConfig
  return {appleFlag, supportApplePromotion, isNewAppleId}
}

export function getAppleRenewalFields() {
  const {appleFlag, supportApplePromotion, isNewAppleId} = protectModuleConfig
  return {appleFlag, isNewAppleId, needAppleRenewFree: supportApplePromotion}
}
