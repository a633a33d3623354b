type Kind = 'properties' | 'services'
interface Entry {
  identifier: string
  ref?: string
  dataType?: {specs?: Specs}
  inputData?: Specs
}
/** The fields of a property or inputs of a service. An object stands for a single one. */
type Specs = Entry[] | {ref?: string}
export type ThingModel = {profile?: {identifier?: string}} & Partial<Record<Kind, readonly Entry[]>>

const findEntry = (entries: readonly Entry[] | undefined, identifier: string, errorMessage: string): Entry => {
  const entry = entries?.find(listed => listed.identifier === identifier)
  if (!entry) throw new Error(errorMessage)
  return entry
}

export const getDeviceModel = (model?: ThingModel): string | undefined => model?.profile?.identifier

/** Returns the number by which a device identifies one of its properties or services. */
export const getThingModelRef = (model: ThingModel, identifier: string, kind: Kind = 'properties') =>
  findEntry(model[kind], identifier, 'identifier error').ref

/** Like `getThingModelRef`, but for a field inside a property or an input of a service. */
export function getSecondThingModalRef(model: ThingModel, first: string, second: string, kind: Kind = 'properties') {
  const {inputData, dataType} = findEntry(model[kind], first, 'firstIdentifier error')
  const inner = kind === 'services' ? inputData : dataType?.specs
  if (!Array.isArray(inner)) return inner?.ref
  return findEntry(inner, second, 'secondIdentifier error').ref
}
