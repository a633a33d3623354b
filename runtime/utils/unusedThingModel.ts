// No plug-in reads the models of devices yet.

type Kind = 'properties' | 'services'

/**
 * What a kind of device can do: its properties, such as the brightness of a lamp, and its services, such as a restart.
 *
 *     {properties: [{identifier: 'light', ref: '3', dataType: {specs: [{identifier: 'brightness', ref: '7'}]}}]}
 */
export interface ThingModel {
  profile?: {identifier?: string}
  properties?: readonly Entry[]
  services?: readonly Entry[]
}

/** A property or service, or one of their parts. */
interface Entry {
  identifier: string
  /** Number by which the device identifies it. */
  ref?: string
  /** Contains the fields of a property. */
  dataType?: {specs?: Parts}
  /** Inputs of a service. */
  inputData?: Parts
}
/** Fields or inputs. A single one isn't in a list, and has no name. */
type Parts = Entry[] | {ref?: string}

const findEntry = (entries: readonly Entry[] | undefined, identifier: string, errorMessage: string): Entry => {
  const entry = entries?.find(listed => listed.identifier === identifier)
  if (!entry) throw new Error(errorMessage)
  return entry
}

export const getDeviceModel = (model?: ThingModel): string | undefined => model?.profile?.identifier

/** Returns the number by which a device identifies one of its properties or services. */
export const getThingModelRef = (model: ThingModel, identifier: string, kind: Kind = 'properties') =>
  findEntry(model[kind], identifier, 'identifier error').ref

/**
 * Like `getThingModelRef`, but for a field inside a property or an input of a service. `second` is its name, which is
 * ignored if there is only one.
 */
export function getSecondThingModalRef(model: ThingModel, first: string, second: string, kind: Kind = 'properties') {
  const {inputData, dataType} = findEntry(model[kind], first, 'firstIdentifier error')
  const inner = kind === 'services' ? inputData : dataType?.specs
  if (!Array.isArray(inner)) return inner?.ref
  return findEntry(inner, second, 'secondIdentifier error').ref
}
