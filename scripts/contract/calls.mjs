import { SyntaxKind } from "typescript/ast";
import { TypeFlags } from "typescript/sync";

/** @import { Checker, Program, Type } from "typescript/sync" */
/** @import { CallExpression, Node, PropertyAssignment, SourceFile } from "typescript/ast" */

/**
 * A request of the app, as its types describe it. `given` contains the types that the function around it leaves to its callers.
 * @typedef {{
 *   node: Node; comment: string; reader: string; name?: Type; url: Type; request: Type; values?: Type; answer?: Type;
 *   given: ReadonlyMap<number, Type>; lists: string[];
 * }} Call
 */

/**
 * HTTP methods by the functions that send requests to the bank.
 * @type {Record<string, "get" | "post" | "put" | "patch" | "delete">}
 */
export const methods = {
  fetch: "get",
  fetchWidget: "get",
  fetchImage: "get",
  downloadFile: "get",
  fetchList: "get",
  fetchRecord: "get",
  fetchOnlyList: "get",
  fetchOnlyRecord: "get",
  add: "post",
  uploadFile: "post",
  update: "put",
  patch: "patch",
  remove: "delete",
};
const isService = /^fetch(Only)?(List|Record)$|^\(?[^{]*\bbaseService\b[^{]*$/;
const isText = new Set([SyntaxKind.StringLiteral, SyntaxKind.ConditionalExpression]);
const isRecord = new Set([SyntaxKind.ObjectLiteralExpression, SyntaxKind.ArrayLiteralExpression]);
const isOwn = /\/src\/(?!test\/|base-models\/service-base\.ts|.*\.(test|gallery|d)\.)/;

/** @param {{ path: string; index: number }} declaration */
export const placeOf = ({ path, index }) => `${path} ${index}`;

/**
 * Finds all requests of the app, one for each address, and those whose address their types don't tell.
 * @param {Program} program
 * @param {Checker} checker
 */
export function callsOf(program, checker) {
  const files = program.getSourceFileNames().filter((name) => isOwn.test(name) && !name.includes("/node_modules/"));
  const typeAt = (/** @type {Node} */ node) => checker.getTypeAtLocation(node);
  /** @type {(Call & { address: string })[]} */
  const calls = [];
  /** @type {Call[]} */
  const unknown = [];
  /**
   * The types of texts that are written directly into a request, by the place of the member's declaration. The member's own type only says
   * that it's a text.
   * @type {Map<string, Type>}
   */
  const written = new Map();
  /** Requests whose address depends on the callers of a function, by that function. @type {Map<string, Call[]>} */
  let open = new Map();

  const keep = (/** @type {Call} */ call) => {
    const owner = ownerOf(call.node);
    if (owner) open.set(owner, [...(open.get(owner) ?? []), call]);
    else settle(call);
  };
  const settle = (/** @type {Call} */ call) => {
    const addresses = textsOf(call.url, call.given);
    if (addresses) calls.push(...addresses.map((address) => ({ ...call, address })));
    else unknown.push(call);
  };

  each(/\bbaseService\b|\bfetch(Only)?(List|Record)\b/, (node, called) => {
    const readers = isService.test(called)
      ? [...called.matchAll(/\w+/g)].flatMap(([name]) => (Object.hasOwn(methods, name) ? name : []))
      : [];
    if (!readers.length) return;
    const handed = [...node.arguments];
    const name = /(?<!Only)(List|Record)$/.test(called) ? handed.shift() : undefined;
    const [first, second] = handed;
    if (!first) return;
    const request = typeAt(first);
    const url = urlOf(first, request);
    if (!url) return;
    noteTexts(first);
    if (second) noteTexts(second);
    const [answer] = checker.getResolvedSignature(node).getTypeArguments();
    const [, lists = ""] = /\blists: \[([^\]]*)\]/.exec(first.getText()) ?? [];
    const known = {
      node,
      comment: commentOn(node),
      name: name && typeAt(name),
      url,
      request,
      values: second && typeAt(second),
      answer,
      lists: lists.match(/[\w.]+/g) ?? [],
    };
    for (const reader of readers) keep({ ...known, reader, given: new Map() });
  });

  while (open.size) {
    const left = open;
    open = new Map();
    const names = new Set([...left.keys()].map((owner) => owner.split(" ")[0]));
    /** @type {Set<string>} */
    const called = new Set();
    each(new RegExp(`\\b(${[...names].join("|")})\\b`), (node, text) => {
      const name = text.split(/\W+/).at(-1);
      if (!names.has(name)) return;
      const signature = checker.getResolvedSignature(node);
      const owner = `${name} ${signature.declaration?.path} ${signature.declaration?.index}`;
      const types = signature.getTypeArguments();
      const parameters = signature.getTarget()?.getTypeParameters() ?? [];
      const handed = parameters.flatMap(({ id }, at) => (types[at] ? [/** @type {const} */ ([id, types[at]])] : []));
      called.add(owner);
      for (const call of left.get(owner) ?? [])
        keep({ ...call, node, comment: commentOn(node), given: new Map([...call.given, ...handed]) });
    });
    for (const [owner, all] of left) if (!called.has(owner)) all.forEach(settle);
  }
  return { calls, unknown, written };

  /** @param {Node} node */
  function noteTexts(node) {
    const { name, initializer } = /** @type {PropertyAssignment} */ (node);
    if (node.kind === SyntaxKind.PropertyAssignment && isText.has(initializer.kind)) {
      const declaration = checker.getSymbolAtLocation(name)?.declarations[0];
      if (declaration) written.set(placeOf(declaration), typeAt(initializer));
    } else if (isRecord.has(node.kind)) node.forEachChild(noteTexts);
    else if (node.kind === SyntaxKind.PropertyAssignment) noteTexts(initializer);
  }

  /** @param {RegExp} text @param {(node: CallExpression, called: string) => void} look */
  function each(text, look) {
    for (const name of files) {
      const file = /** @type {SourceFile} */ (program.getSourceFile(name));
      const visit = (/** @type {Node} */ node) => {
        const call = /** @type {CallExpression} */ (node);
        if (node.kind === SyntaxKind.CallExpression) look(call, file.text.slice(call.expression.pos, call.expression.end).trim());
        node.forEachChild(visit);
      };
      if (text.test(file.text)) visit(file);
    }
  }

  /**
   * The type of a request's address. It's taken from the place where the address is written, because the request's own type may only say
   * that it's a text.
   * @param {Node} node
   * @param {Type} request
   */
  function urlOf(node, request) {
    const { properties = [] } = /** @type {{ properties?: any[] }} */ (node);
    const own = properties.find((one) => one.name?.text === "url");
    const value = own && !own.initializer && checker.getShorthandAssignmentValueSymbol(own);
    if (value) return checker.getTypeOfSymbol(value);
    return own ? typeAt(own.initializer) : checker.getTypeOfPropertyOfType(request, "url");
  }

  /** The comment on a function that only sends this request. Empty for other functions. @param {Node} node */
  function commentOn(node) {
    /** @type {any} */
    let at = node;
    while (at.parent && at.parent.kind !== SyntaxKind.SourceFile) at = at.parent;
    const named = at.declarationList?.declarations[0] ?? at;
    const symbol = named.name && checker.getSymbolAtLocation(named.name);
    const { fileName, text } = node.getSourceFile();
    const made = text.slice(at.pos, at.end).match(/\bbaseService\b|\bfetch(Only)?(List|Record)\b/g) ?? [];
    return symbol && fileName.endsWith(".ts") && made.length < 2 ? symbol.getDocumentationComment(checker).replace(/\s+/g, " ").trim() : "";
  }

  /**
   * The function around a request whose callers determine some of the request's types. Undefined if there is none.
   * @param {Node} node
   */
  function ownerOf(node) {
    /** @type {any} */
    let owner = node.parent;
    while (owner && !(owner.typeParameters?.length && owner.parameters)) owner = owner.parent;
    if (!owner) return undefined;
    const { path, index } = checker.getSignatureFromDeclaration(owner).declaration ?? {};
    let named = owner;
    while (named && !named.name) named = named.parent;
    return named && `${named.name.text} ${path} ${index}`;
  }
}

/**
 * All texts that a type allows, with `{}` for parts that can be any text. Undefined if the type doesn't restrict the text.
 * @param {Type} type
 * @param {Call["given"]} given
 * @returns {string[] | undefined}
 */
export function textsOf(type, given) {
  const own = given.get(type.id);
  if (own) return textsOf(own, given);
  if (type.isStringLiteralType()) return [type.value];
  if (type.isUnionType()) {
    const texts = type.getTypes().map((one) => textsOf(one, given));
    return texts.includes(undefined) ? undefined : /** @type {string[][]} */ (texts).flat();
  }
  if (!type.isTemplateLiteralType()) return undefined;
  const [start = "", ...between] = type.texts;
  /** @type {string[] | undefined} */
  let texts = [start];
  for (const [at, part] of type.getTypes().entries()) {
    const ends = part.flags & TypeFlags.String ? ["{}"] : textsOf(part, given);
    texts = ends && texts?.flatMap((text) => ends.map((end) => text + end + between[at]));
  }
  return texts;
}
