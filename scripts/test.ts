/*
 * Runs every check in turn and stops at the first that fails; both runs of the journeys use the
 * build made just before.
 */
import { makeContent, step } from './run';

makeContent();
step('Types', 'tsc');
step('Lint', 'biome', ['check', '--error-on-warnings']);
step('Unit tests', 'vitest', ['run']);
step('Production build', 'vite', ['build']);
step('Journeys', 'playwright', ['test'], { WRENFOLD_SITE: 'dist' });
const contrary = { WRENFOLD_SITE: 'dist', WRENFOLD_CONTRARY: '1' };
step('Journeys with a contrary server', 'playwright', ['test', '--grep', '@contrary'], contrary);
