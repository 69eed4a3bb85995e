import { buildSite } from './buildSite';

/** Not minified, so that the stack of an error in the page can be read. */
export default function globalSetup(): Promise<() => void> {
  return buildSite(false);
}
