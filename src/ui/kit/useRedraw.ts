import { useState } from 'preact/hooks';

/** Renders the component again. A native control needs it to undo a change that its owner refused. */
export function useRedraw(): () => void {
  const [, setCount] = useState(0);
  return () => setCount((count) => count + 1);
}
