import {type ReactNode, useState} from 'react'
import type {Id} from '../../core/types'
import {copyShareLink} from './copyShareLink'
import {DownloadDialog} from './DownloadDialog'
import {ShareSheet} from './ShareSheet'
import {useVideoDownload} from './useVideoDownload'

/** Analytics element IDs of the buttons in the share sheet and the download dialog. */
export interface SharingIds {
  copy: string
  download: string
  cancel: string
  cancelDownload: string
}

export interface SharedProduct {
  productId?: Id | undefined
  videoUrl: string
}

export interface Sharing {
  /** Opens a sheet to copy a product's link or save its video. */
  share(product: SharedProduct): void
  /** Whether a video is being saved, from the permission request until the download has ended. */
  isSaving: boolean
  /** The share sheet and the download dialog, to be rendered by the screen. */
  sheets: ReactNode
}

export function useSharing(ids: SharingIds): Sharing {
  /** Product whose share sheet is open. */
  const [product, setProduct] = useState<SharedProduct>()
  const {isSaving, progress, save, cancel} = useVideoDownload()
  const close = () => setProduct(undefined)

  return {
    share: setProduct,
    isSaving,
    sheets: (
      <>
        <ShareSheet
          visible={product !== undefined}
          ids={ids}
          onCopy={() => {
            close()
            void copyShareLink(product?.productId)
          }}
          onDownload={() => {
            close()
            if (product) void save(product.videoUrl)
          }}
          onClose={close}
        />
        <DownloadDialog
          visible={isSaving && progress !== undefined}
          received={progress?.received}
          total={progress?.total}
          cancelElementId={ids.cancelDownload}
          onCancel={cancel}
        />
      </>
    ),
  }
}
