// Reads the reply types of the declarations in src/api and writes them down for `api/client/mend.ts`, which holds
// every reply to its type. Metro and Jest call this when they start; it works only when a declaration has changed.
const { createHash } = require('node:crypto');
const { existsSync, readdirSync, readFileSync, writeFileSync } = require('node:fs');
const { join } = require('node:path');

const root = join(module.path, '..');
const target = join(root, 'src/api/client/shapes.js');

/** The reply types by the address that stands in their declaration. Several operations may share one. */
function findReplies(ts, program, files) {
  const checker = program.getTypeChecker();
  const replies = new Map();

  function visit(node) {
    const [address] = ts.isCallExpression(node) ? node.arguments : [];
    const type = address && ts.isStringLiteralLike(address) && checker.getTypeAtLocation(node);
    if (type && type.getProperty('rule')) {
      const reply = checker.getAwaitedType(type.getCallSignatures()[0].getReturnType());
      replies.set(address.text, [...(replies.get(address.text) ?? []), reply]);
    }
    ts.forEachChild(node, visit);
  }

  files.forEach((file) => visit(program.getSourceFile(file)));
  return replies;
}

/** Each shape stands once in a table, and is named by its place there. */
function createTable({ TypeFlags: flags, SymbolFlags }, checker) {
  const letters = { s: flags.StringLike, n: flags.NumberLike, b: flags.BooleanLike, 0: flags.Null, u: flags.Undefined };
  const table = [];
  const places = new Map();

  /** The place in the table of a value that may have any of these types. */
  function placeOf(given) {
    const types = [...new Set(given.flatMap((type) => (type.isUnion() ? type.types : [type])))];
    const lists = types.filter((type) => checker.isArrayLikeType(type));
    const records = types.filter((type) => type.flags & (flags.Object | flags.Intersection) && !lists.includes(type));
    const isAnything = types.some((type) => type.flags & (flags.Any | flags.Unknown | flags.NonPrimitive));
    const kinds = Object.keys(letters).filter((letter) => types.some((type) => type.flags & letters[letter]));
    const is = isAnything || types.some((type) => type.isTypeParameter()) ? '*' : kinds.join('');

    const key = [is, ...[...lists, ...records].map(({ id }) => id)].join();
    if (places.has(key)) return places.get(key);
    const shape = { is };
    places.set(key, table.push(shape) - 1); // before its parts, which may lead back to it

    if (lists.length) shape.rows = placeOf(lists.map((list) => list.getNumberIndexType()));
    if (records.length) {
      const names = new Set(records.flatMap((record) => record.getProperties().map(({ name }) => name)));
      const typesOf = (name) => records.flatMap((record) => fieldTypes(record, name));
      shape.fields = Object.fromEntries([...names].map((name) => [name, placeOf(typesOf(name))]));
      const entries = records.flatMap((record) => record.getStringIndexType() ?? []);
      if (entries.length && !names.size) shape.entries = placeOf(entries);
    }
    return places.get(key);
  }

  function fieldTypes(record, name) {
    const field = record.getProperty(name);
    const absent = !field || field.flags & SymbolFlags.Optional ? [checker.getUndefinedType()] : [];
    return field ? [checker.getTypeOfSymbol(field), ...absent] : absent;
  }

  return { table, placeOf };
}

function writeShapes() {
  const files = readdirSync(join(root, 'src/api'), { recursive: true })
    .filter((file) => /(?<!\.test|\.d)\.ts$/.test(file))
    .map((file) => join(root, 'src/api', file));
  const hash = [module.filename, ...files].reduce((sum, file) => sum.update(readFileSync(file)), createHash('md5'));
  const head = `// Written by scripts/shapes.js from ${hash.digest('hex')}`;
  if (existsSync(target) && readFileSync(target, 'utf8').startsWith(head)) return;

  const ts = require('typescript');
  const { config } = ts.readConfigFile(join(root, 'tsconfig.json'), ts.sys.readFile);
  const { options } = ts.parseJsonConfigFileContent({ ...config, include: [] }, ts.sys, root);
  // Only our own files are read: no reply is made of a library's types.
  const own = readdirSync(join(root, 'src'), { recursive: true })
    .filter((file) => /^(utils|constants)\b.*(?<!\.test)\.ts$/.test(file))
    .map((file) => join(root, 'src', file));
  const program = ts.createProgram([...files, ...own], {
    ...options,
    noResolve: true,
    types: [],
    lib: ['lib.es2023.d.ts'],
  });

  const { table, placeOf } = createTable(ts, program.getTypeChecker());
  const replies = [...findReplies(ts, program, files)].map(([address, types]) => [address, placeOf(types)]);
  const parts = Object.entries({ shapes: table, replyShapes: Object.fromEntries(replies) });
  const lines = parts.map(([name, value]) => `export const ${name} = ${JSON.stringify(value)};`);
  writeFileSync(target, [head, ...lines, ''].join('\n'));
}

module.exports = { writeShapes };
