/** Formats a file size in whole KB, or in whole MB from 1024 KB up. */
export function formatFileSize(bytes: number): string {
  const kiloBytes = bytes / 1024
  return kiloBytes >= 1024 ? `${Math.round(kiloBytes / 1024)}M` : `${Math.round(kiloBytes)}KB`
}
