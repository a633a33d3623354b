import type {ServerResponse} from 'node:http'

/**
 * Streams text to the client and resolves to the last chunk. Rejects if the first chunk fails, so that the caller can
 * send an error. Later failures close the connection.
 */
export async function sendStream(
  response: ServerResponse,
  headers: Record<string, string>,
  getChunks: (signal: AbortSignal) => AsyncIterable<string>,
): Promise<string> {
  const controller = new AbortController()
  response.on('close', () => controller.abort())
  let last = ''
  try {
    for await (const chunk of getChunks(controller.signal)) {
      if (!response.headersSent) response.writeHead(200, {...headers, 'content-type': 'text/event-stream'})
      last = chunk
      response.write(chunk)
    }
    response.end()
  } catch (failure) {
    if (!response.headersSent && !controller.signal.aborted) throw failure
    response.destroy()
  }
  return last
}
