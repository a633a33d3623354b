import {reportError} from '@app/runtime/errors/reportError'
import {session} from '@app/runtime/session'
import {useState} from 'react'
import {useLoad} from '../common/useLoad'
import type {Family} from '../core/appModel'
import {getUserFamily} from '../core/services/homeServices'
import {storage} from '../core/storage'

const keyOfUser = () => `RN_REZodozodarori_Data_${session.username}_FamilyList`

/** The user's families: as the phone kept them, then as the server names them. */
export function useFamilies(key = keyOfUser()) {
  const [families, setFamilies] = useState<readonly Family[]>([])
  const {status, reload} = useLoad(
    async () => {
      const kept = await storage.get<Family[]>(key)
      if (Array.isArray(kept)) setFamilies(known => (known.length > 0 ? known : kept))
      const read = (await getUserFamily({defaultFamilyNameRule: true}))?.families ?? []
      setFamilies(read)
      storage.save(key, read).catch(reportError)
    },
    {failAfter: 0},
  )
  return {families, status, reload}
}
