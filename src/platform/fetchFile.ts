const STALL_MS = 20_000;

/** What is on its way. */
const loadings = new Set<AbortController>();
let stall: ReturnType<typeof setTimeout> | undefined;

/** On a slow line files wait for their turn, so a piece of one is a sign of life for all. */
function hear(): void {
  clearTimeout(stall);
  stall = setTimeout(() => {
    for (const loading of loadings) loading.abort(new Error('Files have stopped arriving'));
  }, STALL_MS);
}

/** Fetches a file, unless `loading` is aborted. All files on their way count as lost once nothing has come for a while. */
export async function fetchFile(url: string, init?: RequestInit, loading = new AbortController()): Promise<Response> {
  const end = () => void loadings.delete(loading);
  loadings.add(loading);
  loading.signal.addEventListener('abort', end);
  hear();
  const response = await fetch(url, { ...init, signal: loading.signal });
  if (!response.ok) throw new Error(`Cannot load ${url}: status ${response.status}`);
  const arriving = new TransformStream<Uint8Array, Uint8Array>({
    transform(chunk, stream) {
      hear();
      stream.enqueue(chunk);
    },
    flush: end,
  });
  return new Response(response.body?.pipeThrough(arriving), response);
}
