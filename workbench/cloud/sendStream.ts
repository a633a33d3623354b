import type {ServerResponse} from 'node:http'

/**
 * Sends a text piece by piece and gives back the last one. What fails before the first piece is the caller's to answer;
 * afterwards the connection breaks.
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
