import { SyntaxKind } from "typescript/ast";
import { API, SymbolFlags } from "typescript/sync";

/** @import { Symbol as Named } from "typescript/sync" */

/** A node of whatever kind. @typedef {any} Node */

// Reports forms that send nothing, but don't say so. Their button would be pale at first, like that of a payment, which waits until the
// user can have read what it's for.
const isOwn = /\/src\/(?!test\/|framework\/|.*\.(test|gallery|d)\.)/;
/** Files in which calls are followed. What the elements and the service layer do by themselves sends nothing. */
const isFollowed = /\/src\/(?!framework\/|base-models\/|resources\/)/;
const sends = /\bbaseService\b.*\b(add|update|patch|remove|uploadFile|batch)\b|^postForm$/;
/** Functions that open another page. The functions that are passed to them are only called there. */
const leads = /\bload(Component|Named)$/;
/** Records, whose members are checked where they are used. */
const isRecord = /^(viewModel|observable|trackEntries|useState)\b|^[[{]/;
const bodies = [SyntaxKind.VariableDeclaration, SyntaxKind.PropertyAssignment];
const functions = [SyntaxKind.FunctionDeclaration, SyntaxKind.MethodDeclaration, SyntaxKind.GetAccessor];
const isGiven = [SyntaxKind.Parameter, SyntaxKind.PropertySignature];

const api = new API();
const [project] = api.createSnapshot({ openProjects: ["tsconfig.json"] }).getProjects();
if (!project) throw new Error("tsconfig.json names no project.");
const { checker, program } = project;

for (const name of program.getSourceFileNames().filter((one) => isOwn.test(one) && !one.includes("/node_modules/"))) {
  const file = /** @type {Node} */ (program.getSourceFile(name));
  if (file.text.includes("<FormPage")) look(file);
}
api.close();

/** @param {Node} node */
function look(node) {
  if (node.attributes && node.tagName?.getText() === "FormPage") {
    const given = (/** @type {string} */ name) => node.attributes.properties.find((/** @type {Node} */ one) => one.name?.text === name);
    const isSaid = given("sendsNothing") || given("losesNothing") || /\bcommon\.(search|review)\}$/.test(given("submit")?.getText() ?? "");
    if (!isSaid && given("onSubmit") && !maySend(given("onSubmit").initializer)) {
      const { fileName, text } = node.getSourceFile();
      console.error(
        `${fileName}:${text.slice(0, node.getStart()).split("\n").length}: this form sends nothing: \`<FormPage sendsNothing\`.`,
      );
      process.exitCode = 1;
    }
  }
  node.forEachChild(look);
}

/** True if a function, or anything that it may call, sends something or can't be followed. @param {Node} start */
function maySend(start) {
  const found = new Set([start]);
  for (const code of found) if (!follow(code)) return true;
  return false;

  /** @param {Node} node @returns {boolean} */
  function follow(node, isLater = false) {
    const called = node.kind === SyntaxKind.CallExpression ? node.expression.getText().replace(/\s/g, "") : "";
    if (sends.test(called) && !/\breadOnly: true\b/.test(node.getText())) return false;
    if (isLater && node.kind === SyntaxKind.ArrowFunction) return true;
    const { parent } = node;
    if (node.kind === SyntaxKind.Identifier && (parent.name !== node || parent.kind === SyntaxKind.PropertyAccessExpression))
      return declarationsOf(checker.getSymbolAtLocation(node)).every(keep);
    let isHarmless = true;
    node.forEachChild((/** @type {Node} */ one) => {
      isHarmless &&= follow(one, isLater || leads.test(called));
    });
    return isHarmless;
  }

  /**
   * Adds a declaration to the code to be checked. Returns false if callers provide it, because they may make it send something.
   * @param {Node} declaration
   */
  function keep(declaration) {
    if (isGiven.includes(declaration.kind)) return !/=>/.test(declaration.type?.getText() ?? "");
    const body = bodies.includes(declaration.kind) ? declaration.initializer : functions.includes(declaration.kind) && declaration;
    if (body && !isRecord.test(body.getText())) found.add(body);
    return true;
  }
}

/** @param {Named | undefined} symbol @returns {Node[]} */
function declarationsOf(symbol) {
  const named = symbol && symbol.flags & SymbolFlags.Alias ? checker.getAliasedSymbol(symbol) : symbol;
  return (named?.declarations ?? []).flatMap((handle) => {
    if (!isFollowed.test(handle.path)) return [];
    const node = /** @type {Node} */ (handle.resolve(project));
    if (node.kind === SyntaxKind.BindingElement) {
      const member = checker.getPropertyOfType(checker.getTypeAtLocation(node.parent), (node.propertyName ?? node.name).text);
      return [...declarationsOf(member), ...(node.parent.parent.initializer ? [node.parent.parent] : [])];
    }
    if (node.kind === SyntaxKind.ShorthandPropertyAssignment) return declarationsOf(checker.getShorthandAssignmentValueSymbol(node));
    return [node];
  });
}
