// Runs one maker, in a process of its own: worker.ts <project root> <maker file> <output folder>
import { fileURLToPath, pathToFileURL } from 'node:url';
import { FolderOutput } from './FolderOutput';
import { importClosure } from './importClosure';
import type { Maker } from './maker';
import { takeStamp, writeStamp } from './stamp';

const [root = '', source = '', output = ''] = process.argv.slice(2);

// Stamped before they are read, so that a file saved during the run leaves the output stale.
const code = takeStamp(root, await importClosure(root, [source, fileURLToPath(import.meta.url)]));
const maker: Maker = (await import(pathToFileURL(source).href)).default;
const inputs = takeStamp(root, maker.inputs, maker.wording);

await maker.make(new FolderOutput(output));
writeStamp(output, { ...code, ...inputs });
