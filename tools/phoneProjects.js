// Each release makes the projects `android` and `ios` anew. What people have put there must not go with them.
const { createHash } = require('node:crypto');
const { existsSync, readdirSync, readFileSync, writeFileSync } = require('node:fs');

const MADE = '.made.json';
/** What builds, Android Studio and Xcode write themselves. */
const OUTPUT =
  /\/(build|app\/release|local\.properties|Pods|xcuserdata|[^/]+\.xcworkspace|\.(made\.json|gradle|idea|kotlin|cxx|DS_Store))$/;

const walk = (folder) =>
  readdirSync(folder, { withFileTypes: true }).flatMap((entry) => {
    const path = `${folder}/${entry.name}`;
    if (OUTPUT.test(path)) return [];
    return entry.isDirectory() ? walk(path) : entry.isFile() ? [path] : [];
  });

const hashFiles = (project) =>
  walk(project).map((path) => [path, createHash('sha1').update(readFileSync(path)).digest('hex')]);

/** Remembers a project as it was made. */
function remember(project) {
  if (!existsSync(project)) return;
  writeFileSync(`${project}/${MADE}`, JSON.stringify(Object.fromEntries(hashFiles(project))));
}

/** Names the files that people have added or changed since, or the whole project if no release has made it. */
function findChanges(project) {
  if (!existsSync(project)) return [];
  if (!existsSync(`${project}/${MADE}`)) return [project];
  const made = JSON.parse(readFileSync(`${project}/${MADE}`, 'utf8'));
  return hashFiles(project).flatMap(([path, hash]) => (made[path] === hash ? [] : [path]));
}

module.exports = { findChanges, remember };
