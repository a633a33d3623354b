import type {ServerResponse} from 'node:http'

/**
 * Streams text to the client and resolves to the last chunk. Rejects if the first chunk fails, so that the caller can
 * send an error. Later failures close the connection.
 */
export async function sendStream(
  response: ServerResponse,
  headers: Record<string, string>,
  pieces: (gone: AbortSignal) => AsyncIterable<string>,
): Promise<string> {
  const gone = new AbortController()
  response.on('close', () => gone.abort())
  let last = ''
  try {
    for await (const piece of pieces(gone.signal)) {
      if (!response.headersSent) response.writeHead(200, {...headers, 'content-type': 'text/event-stream'})
      last = piece
      response.write(piece)
    }
    response.end()
  } catch (failure) {
    if (!response.headersSent && !gone.signal.aborted) throw failure
    response.destroy()
  }
  return last
}
