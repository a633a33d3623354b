import {storage} from './storage'

/** Where the phone keeps the last list of a family's scenes, "FamilyId" standing for the family. */
export const KEPT_SCENES = 'RN_REZodozodarori_Data_FamilyId_Custom'

/** For a scene that was saved: it would be opened as it was, until the list is read anew. */
export const forgetKeptScenes = (familyId: string): Promise<unknown> =>
  storage.delete(KEPT_SCENES.replace('FamilyId', familyId))
