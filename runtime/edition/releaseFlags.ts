import {type EditionConfig, regionalEditionConfig} from './editionConfig'

export interface BuildFlags {
  mainland: 'true' | 'false'
  /**
   * Whether the app belongs to another brand. Only with "true", the plan store shows that brand's names instead of the
   * default ones. Overrides the OEM flag of every plug-in. If it isn't set, each plug-in uses the one that it was built
   * with.
   */
  isOEM?: 'true' | 'false'
  /** Type of the project. No plug-in reads it: names, offers and payments depend on `isOEM`. */
  projectType: 'Base' | 'OEM' | 'Kolvetra'
  config: EditionConfig
}

/**
 * Flags of a release build. An app of another brand needs flags like these:
 *
 * ```ts
 * {
 *   mainland: 'false',
 *   isOEM: 'true',
 *   projectType: 'OEM',
 *   config: {
 *     ...regionalEditionConfig,
 *     brandName: 'Nordlys',
 *     cloudServiceName: 'Nordlys Cloud',
 *     themeColor: '#2F6FDE',
 *     appCode: 'nordlys',
 *     project: 'nordlys',
 *     cloudStorageProtocol: [{default: 'https://nordlys.example/cloud-terms'}],
 *     productPageHosts: {release: 'shop.nordlys.example', test: 'shop-test.nordlys.example'},
 *     // Without these, the plan store neither sells plans, nor accepts gift cards, nor offers free plans.
 *     enabledSupportBuy: 'true',
 *     enabledPointCard: 'true',
 *     freeOrvelProtect: 'true',
 *   },
 * }
 * ```
 *
 * The simulated phone uses these flags, too, so some browser tests only pass with the default ones.
 */
export const releaseFlags: BuildFlags = {
  mainland: 'false',
  projectType: 'Base',
  config: regionalEditionConfig,
}
