import type { Screen } from './Screen';

/**
 * Makes a screen a page of another. The page listens for as long as its host lives and reports under the host's name;
 * the host opens it and draws it.
 */
export function embed<Page extends Pick<Screen, 'init' | 'destroy'>>(
  host: Pick<Screen, 'name' | 'scope'>,
  Page: new (name: string) => Page,
): Page {
  const page = new Page(host.name);
  host.scope.add(() => page.destroy());
  page.init();
  return page;
}
