// npm run content [-- <part of a maker's name>...]
import { makeContent } from './pipeline/makeContent';

const problems = await makeContent({ filters: process.argv.slice(2) });
for (const problem of problems) console.error(problem);
process.exitCode = problems.length > 0 ? 1 : 0;
