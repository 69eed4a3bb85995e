const STALL_MS = 20_000;

/** Fetches a file. One that neither arrives nor fails counts as lost once nothing of it has come for a while. */
export async function fetchFile(url: string, init?: RequestInit): Promise<Response> {
  const stalled = new AbortController();
  let timer: ReturnType<typeof setTimeout> | undefined;
  const wait = () => {
    clearTimeout(timer);
    timer = setTimeout(() => stalled.abort(new Error(`${url} has stopped arriving`)), STALL_MS);
  };
  const end = () => clearTimeout(timer);
  wait();
  const response = await fetch(url, { ...init, signal: stalled.signal }).finally(end);
  if (!response.ok) throw new Error(`Cannot load ${url}: status ${response.status}`);
  if (!response.body) return response;
  wait();
  const arriving = new TransformStream<Uint8Array, Uint8Array>({
    transform(chunk, stream) {
      wait();
      stream.enqueue(chunk);
    },
    flush: end,
  });
  return new Response(response.body.pipeThrough(arriving), response);
}
