// Conditions that hold always or never, such as `card !== undefined` where a missing card is null: whoever wrote one
// meant something else.
import { fileURLToPath } from "node:url";
import { SyntaxKind as Kind } from "typescript/ast";
import { API, TypeFlags as Flag } from "typescript/sync";

const missing = Flag.Undefined | Flag.Void;
const nullish = missing | Flag.Null;
const anything = Flag.AnyOrUnknown | Flag.Never | Flag.Instantiable;

const root = fileURLToPath(new URL("../", import.meta.url));
const { program, checker } = new API({ cwd: root })
  .createSnapshot({ openProjects: [`${root}src/tsconfig.json`] })
  .getProjects()[0];

/** What is tested, and for which kinds of value; without these whether it is truthy. */
const tests = [];
for (const name of program.getSourceFileNames()) {
  if (name.startsWith(`${root}src/`)) program.getSourceFile(name).forEachChild(collect);
}

function collect(node) {
  const { kind, expression, condition, operatorToken, left, right } = node;
  if (kind === Kind.IfStatement || kind === Kind.WhileStatement) addCondition(expression);
  if (kind === Kind.ConditionalExpression) addCondition(condition);
  if (node.operator === Kind.ExclamationToken) addCondition(node.operand);
  if (node.questionDotToken) add(expression, nullish);
  switch (operatorToken?.kind) {
    case Kind.AmpersandAmpersandToken:
    case Kind.BarBarToken:
      add(left);
      break;
    case Kind.QuestionQuestionToken:
    case Kind.QuestionQuestionEqualsToken:
      add(left, nullish);
      break;
    case Kind.EqualsEqualsEqualsToken:
    case Kind.ExclamationEqualsEqualsToken:
      if (right.kind === Kind.NullKeyword) add(left, Flag.Null);
      if (right.text === "undefined") add(left, missing);
      break;
    case Kind.EqualsEqualsToken:
    case Kind.ExclamationEqualsToken:
      add(left, nullish);
  }
  node.forEachChild(collect);
}

/** The first part of `a && b` is collected by itself, and so is what follows a `!`. */
function addCondition(node) {
  const isJoined = [Kind.AmpersandAmpersandToken, Kind.BarBarToken].includes(node.operatorToken?.kind);
  add(isJoined ? node.right : node);
}

function add(tested, kinds) {
  if (tested.operator !== Kind.ExclamationToken) tests.push({ tested, kinds });
}

function isDecided(type, kinds) {
  const types = type.flags & Flag.Union ? type.getTypes() : [type];
  if (types.some(({ flags }) => flags & anything)) return false;
  const outcomes = types.flatMap(({ flags, value }) => {
    if (kinds) return Boolean(flags & kinds);
    if (flags & nullish) return false;
    if (flags & Flag.Literal) return Boolean(value);
    return flags & Flag.PossiblyFalsy ? [true, false] : true;
  });
  return new Set(outcomes).size === 1;
}

const types = checker.getTypeAtLocation(tests.map(({ tested }) => tested));
const faults = tests.filter(({ tested, kinds }, index) => {
  if (!isDecided(types[index], kinds)) return false;
  // After an `await`, a field or variable may hold something else than what the compiler has learnt of it before.
  const symbol = checker.getSymbolAtLocation(tested);
  return !symbol || isDecided(checker.getTypeOfSymbol(symbol), kinds);
});
for (const { tested } of faults) {
  const { fileName, text } = tested.getSourceFile();
  const line = text.slice(0, tested.getStart()).split("\n").length;
  console.error(`${fileName.slice(root.length)}:${line} tests ${tested.getText()}, which can't be otherwise`);
}
process.exit(faults.length > 0 ? 1 : 0);
