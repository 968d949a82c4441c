// Installs the packages for commands that begin with one of them.
import { installPackages } from './packages.mjs';

await installPackages().catch(({ message }) => {
  console.error(message);
  process.exit(1);
});
