/** Adds code to a generated file, before a line that it must have. A second run changes nothing. */
module.exports = function insertCode(file, code, line) {
  if (file.contents.includes(code)) return;
  if (!file.contents.includes(line)) throw new Error(`${file.path} has changed: look at it again.`);
  file.contents = file.contents.replace(line, code + line);
};
