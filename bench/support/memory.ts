import type { Page } from '@playwright/test';
import { report } from './withGame';

export const GROWTH = 1.1;

interface HeapSnapshot {
  snapshot: { meta: { node_fields: string[]; node_types: [string[]] } };
  nodes: number[];
}

function bytesOfCode({ snapshot: { meta }, nodes }: HeapSnapshot): number {
  const fields = meta.node_fields;
  const [type, size] = [fields.indexOf('type'), fields.indexOf('self_size')];
  const code = meta.node_types[0].indexOf('code');
  let bytes = 0;
  for (let at = 0; at < nodes.length; at += fields.length)
    if (nodes[at + type] === code) bytes += nodes[at + size] ?? 0;
  return bytes;
}

/** What survives a collection. The nodes include those that have left the document and are still held. */
export async function weigh(page: Page) {
  const session = await page.context().newCDPSession(page);
  const chunks: string[] = [];
  session.on('HeapProfiler.addHeapSnapshotChunk', ({ chunk }) => chunks.push(chunk));
  await session.send('HeapProfiler.takeHeapSnapshot');
  await session.send('HeapProfiler.collectGarbage');
  const { usedSize } = await session.send('Runtime.getHeapUsage');
  const { nodes, jsEventListeners } = await session.send('Memory.getDOMCounters');
  await session.detach();
  return { heap: usedSize, code: bytesOfCode(JSON.parse(chunks.join(''))), nodes, listeners: jsEventListeners };
}

type Weight = Awaited<ReturnType<typeof weigh>>;

const kilobytes = (bytes: number) => `${Math.round(bytes / 1024)} KB`;

/** The engine goes on compiling whatever runs often. That is no leak, so its code is shown but not held to the target. */
export function reportHeap(when: string, first: Weight, last: Weight): void {
  const [before, after] = [first.heap - first.code, last.heap - last.code];
  const figure = `${kilobytes(after)}; with the code it went from ${kilobytes(first.heap)} to ${kilobytes(last.heap)}`;
  const target = `within a tenth of ${kilobytes(before)}`;
  report(`Heap less the engine's compiled code, ${when}`, figure, target, after <= before * GROWTH);
}
