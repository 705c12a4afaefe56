// Ends with an error when a component is handed, by a spread, something that it does not take: TypeScript checks only
// what is written out, so a prop that has got another name would be lost without a word.
const { readdirSync, readFileSync } = require('node:fs');
const { relative, resolve } = require('node:path');
const { SyntaxKind } = require('typescript7/ast');
const { API, SymbolFlags, TypeFlags } = require('typescript7/sync');

const api = new API();
const [{ program, checker }] = api.createSnapshot({ openProjects: [resolve('tsconfig.json')] }).getProjects();

const spreads = [];
function visit(node) {
  if (node.kind === SyntaxKind.JsxSpreadAttribute) spreads.push(node);
  node.forEachChild(visit);
}
readdirSync('src', { recursive: true })
  .map((file) => resolve('src', file))
  .filter((file) => /(?<!\.test)\.tsx$/.test(file) && readFileSync(file, 'utf8').includes('{...'))
  .forEach((file) => visit(program.getSourceFile(file)));

const partsOf = (type) => (type.flags & TypeFlags.Union ? type.getTypes() : [type]);
const namesIn = (type) => checker.getPropertiesOfType(type).map(({ name }) => name);

/** `{...look}` of a `const look = {...}`. What a hook answers, or a table holds, may serve others as well. */
function isMadeFor({ expression }, literal) {
  let { parent } = literal.getSymbol().valueDeclaration.resolve();
  if (parent.kind === SyntaxKind.AsExpression) ({ parent } = parent); // as const
  return parent.kind === SyntaxKind.VariableDeclaration && expression.getText().includes(parent.name.text);
}

const types = checker.getTypeAtLocation(spreads.map(({ expression }) => expression));
const lost = spreads.flatMap((spread, index) => {
  const literals = partsOf(types[index]).filter((type) => type.getSymbol()?.flags & SymbolFlags.ObjectLiteral);
  if (literals.length === 0) return [];
  const taken = partsOf(checker.getContextualType(spread.parent)).flatMap(namesIn);
  taken.push('key', 'inert'); // what React takes, and browsers
  return literals.flatMap((literal) => {
    const names = namesIn(literal);
    const more = names.filter((name) => !taken.includes(name));
    if (more.length === 0 || (more.length < names.length && !isMadeFor(spread, literal))) return [];
    const file = spread.getSourceFile();
    const line = file.text.slice(0, spread.getStart()).split('\n').length;
    return `${relative('.', file.fileName)}:${line}: ${spread.parent.parent.tagName.getText()} takes no ${more.join(', ')}`;
  });
});
api.close();

if (lost.length > 0) {
  console.error(lost.join('\n'));
  process.exit(1);
}
