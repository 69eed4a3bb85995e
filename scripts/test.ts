import { makeContent, step } from './run';

makeContent();
step('Types', 'tsc');
step('Lint', 'biome', ['check', '--error-on-warnings']);
step('Unit tests', 'vitest', ['run']);
step('Production build', 'vite', ['build']);
step('Journeys', 'playwright', ['test'], { WRENFOLD_SITE: 'dist' });
