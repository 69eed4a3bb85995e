/*
 * Makes the content first, since a failed step ends the script before Vite builds.
 */
import { makeContent, step } from './run';

makeContent();
step('Production build', 'vite', ['build']);
