import { readFileSync, writeFileSync } from "node:fs";
import { isDeepStrictEqual } from "node:util";
import { Validator } from "@seriousme/openapi-schema-validator";
import { API, TypeFlags } from "typescript/sync";
import { callsOf, methods, textsOf } from "./contract/calls.mjs";
import { unsaidCodes } from "./contract/codes.mjs";
import { documentOf } from "./contract/document.mjs";
import { examples, sampled } from "./contract/examples.mjs";
import { sandbox } from "./contract/sandbox.mjs";
import { listsIn, schemasIn } from "./contract/schemas.mjs";
import { lacksSubject } from "./contract/subjects.mjs";
import { writeScreens } from "./screens.mjs";

/** @import { Type } from "typescript/sync" */
/** @import { Call } from "./contract/calls.mjs" */
/** @import { Told } from "./contract/document.mjs" */

// Describes all requests that the app sends to the bank, and what it reads of the responses, based on their types. With `--check`, it only
// reports what is outdated.
const file = "docs/bank-server.json";
const isCheck = process.argv.includes("--check");
if (!isCheck) writeScreens(); // some types depend on this list
const { resources, listsAt } = await sandbox();
const api = new API();
const [project] = api.createSnapshot({ openProjects: ["tsconfig.json"] }).getProjects();
if (!project) throw new Error("tsconfig.json names no project.");
const { checker } = project;
const { calls, unknown, written } = callsOf(project.program, checker);
const { schemaOf, membersOf, formed, records, plain, asTold } = schemasIn(api, checker, written);
/** Messages about lists that a screen expects in every response, though banks omit empty ones. @type {string[]} */
const unsure = [];
const told = calls.filter(isForBank).flatMap(tell);
/** Records that are sent in headers, as JSON texts. */
const factor = ["Challenge", "Proof"].map((name) => {
  const schema = schemaOf(typeNamed(name, "/src/base-models/second-factor.ts"), new Map());
  if (!schema.$ref) records.set(name, { name, schema });
  return schema.$ref ?? name;
});
const vague = unknown.filter(isForBank).map(({ node, url }) => `${node.getSourceFile().fileName}: ${checker.typeToString(url)}`);
const aboutAny = calls.filter((call) => {
  const sent = checker.getTypeOfPropertyOfType(call.request, "body");
  return lacksSubject(call, checker, sent && schemaOf(sent, call.given), records);
});
for (const { node, address } of aboutAny)
  console.error(
    `${node.getSourceFile().fileName}: \`dedupeKey\` has to say which account, card or number ${address} is about, [] if none.`,
  );
if (aboutAny.length) process.exitCode = 1;
const unsaid = unsaidCodes(project.program, checker, plain);
for (const one of unsaid) console.error(one);
if (unsaid.length) process.exitCode = 1;
api.close();

const { paths, schemas } = documentOf(told, resources, records, factor);
for (const path of Object.keys(paths))
  if (path.startsWith("/ext/v1/") && paths[path.slice(4)]) {
    console.error(`In a batch, which lacks versions, nobody can tell ${path} from ${path.slice(4)}.`);
    process.exitCode = 1;
  }
seeGuide();
endLists();
await showAnswers();
const document = {
  openapi: "3.1.1",
  info: {
    title: "What the app says to the bank",
    version: "1",
    description: "Made by `npm run contract` from the types of the app's calls. bank-server.md says what they can't.",
  },
  servers: [{ url: "/pern" }],
  security: [{ session: [] }],
  paths,
  components: {
    schemas,
    responses: {
      Done: {
        description: "That it was done. Nothing else of it is read.",
        content: { "application/json": { schema: { type: "object" }, example: {} } },
      },
      File: { description: "A file.", content: { "*/*": {} } },
      Lacking: { description: "There is none, and the app goes on without." },
    },
    securitySchemes: { session: { type: "apiKey", in: "header", name: "x-nonce" } },
  },
};
for (const one of new Set(unsure)) console.error(one);
if (unsure.length) process.exitCode = 1;
for (const one of vague) console.error(`No type tells the address of a call in ${one}`);
if (vague.length) process.exitCode = 1;
if (isCheck) {
  const [before, now] = [readFileSync(file, "utf8"), JSON.stringify(document)].map((text) => {
    const { paths, components, ...head } = JSON.parse(text);
    return { ...paths, ...components.schemas, ...head };
  });
  const changed = Object.keys({ ...before, ...now }).filter((name) => !isDeepStrictEqual(before[name], now[name]));
  if (changed.length) {
    console.error(`${file} isn't true any more of ${changed.slice(0, 5).join(", ")}${changed[5] ? " …" : ""}: npm run contract`);
    process.exitCode = 1;
  }
} else {
  const { valid, errors } = await new Validator().validate(structuredClone(document));
  if (!valid) throw new Error(JSON.stringify(errors, null, 2));
  writeFileSync(file, `${printed(document)}\n`);
}

/** Reports requests that the guide mentions, but the app doesn't send. */
function seeGuide() {
  const guide = "docs/bank-server.md";
  const known = Object.entries(paths).map(([path, own]) => ({ own, form: new RegExp(`^${path.replace(/\{\w*\}/g, "[^/]+")}$`) }));
  for (const [, method = "", address = ""] of readFileSync(guide, "utf8").matchAll(/`([A-Z]+) (\w[\w/{}]*)[?`]/g)) {
    const places = [`/${address}`, `/v1/${address}`];
    const isKnown = known.some(({ own, form }) => own[method.toLowerCase()] && places.some((place) => form.test(place)));
    if (isKnown || /\b(batch|j_security_check)$/.test(address)) continue;
    console.error(`${guide} speaks of ${method} ${address}, which the app doesn't call.`);
    process.exitCode = 1;
  }
}

/**
 * Adds an empty list as an example to members that can contain further records of their own kind. Otherwise, a mock server would cut these
 * off at some depth, without their required members.
 */
function endLists() {
  for (const [name, { properties = {} }] of Object.entries(schemas))
    for (const part of Object.values(properties)) {
      if (!JSON.stringify(part).includes(`/${name}"`)) continue;
      const { anyOf = [] } = part;
      const list = anyOf.find((/** @type {{ type?: string }} */ { type }) => type === "array") ?? part;
      list.examples = [[]];
      // Mock servers return the first alternative.
      if (list !== part) part.anyOf = [list, ...anyOf.filter((/** @type {object} */ one) => one !== list)];
    }
}

/**
 * Adds examples of responses. For lists of codes and for the home page, these come from the sandbox, because the app knows some of the
 * codes and all widgets.
 */
async function showAnswers() {
  for (const [path, { get, patch, post }] of Object.entries(paths)) {
    for (const [method, write] of Object.entries({ PATCH: patch, POST: post })) {
      const done = examples[`${method} ${path}`];
      if (done) write.responses["2XX"].content["application/json"].example = done;
    }
    const content = get?.responses["2XX"].content?.["application/json"];
    const isList = content?.schema.$ref?.endsWith("/Enumeration") && !path.includes("{");
    const query = path === "/v1/dashboards/modules" ? "?class=MODULE&value=home" : "";
    const example = examples[path] ?? ((isList || query || sampled.includes(path)) && (await listsAt(path + query)));
    // Mock servers return the first example, which contains no designed page. The app then shows its own home page, and its own page for
    // each area.
    if (query) content.examples = { nothing: { value: { dashboardDTO: {} } }, home: { value: example } };
    else if (example) content.example = example;
  }
}

/** @param {string} name @param {string} file */
function typeNamed(name, file) {
  const { program } = /** @type {NonNullable<typeof project>} */ (project);
  const path = program.getSourceFileNames().find((one) => one.endsWith(file)) ?? "";
  /** @type {any} */
  let found;
  program.getSourceFile(path)?.forEachChild((/** @type {any} */ node) => {
    if (node.name?.text === name) found = node.name;
  });
  return checker.getTypeAtLocation(found);
}

/** @param {Call} call */
function isForBank({ request, given }) {
  return textOf(checker.getTypeOfPropertyOfType(request, "apiType"), given) !== "external";
}

/** @param {Call & { address: string }} call @returns {Told[]} */
function tell({ node, comment, request, given, reader, address, values, name, answer, lists }) {
  const of = (/** @type {string} */ member) => {
    const type = checker.getTypeOfPropertyOfType(request, member);
    return type && checker.getNonNullableType(type);
  };
  /** The parameters in the query or in headers. If all of them can be left out together, none of them is required. */
  const asked = (/** @type {"query" | "headers"} */ place) => {
    const own = of(place);
    const isSure = own?.id === checker.getTypeOfPropertyOfType(request, place)?.id;
    return own ? membersOf(own, given).map((one) => ({ ...one, required: one.required && isSure })) : [];
  };
  const [body, form, version] = ["body", "form", "version"].map(of);
  const sent = body ?? of("data");
  const [path = "", fixed] = address.split("?");
  const root = textOf(of("apiType"), given) === "extended" ? "/ext/" : "/";
  const isFile = /^(downloadFile|fetchImage)$/.test(reader);
  const schema =
    answer && !isFile && !(answer.flags & (TypeFlags.NonPrimitive | TypeFlags.AnyOrUnknown))
      ? asTold(() => schemaOf(answer, given))
      : undefined;
  const [called = ""] = path.split("/");
  /** True if the response is a single text. It's always a member of a record. */
  const isText = schema?.type === "string" && !name;
  const inRecord = isText && { type: "object", properties: { [called]: asTold(() => formed(called, schema)) } };
  const read = schema && /List$/.test(reader) ? { type: "array", items: schema } : inRecord || schema;
  const names = name && textsOf(name, given);
  const left = listsIn(schema, records).filter((list) => !lists.includes(list));
  if (left.length)
    unsure.push(`${node.getSourceFile().fileName}: banks leave out what is empty: "${address}" needs lists: ["${left.join('", "')}"]`);
  const isSure = reader === "fetchRecord" && names?.length === 1 && !of("optional") && !mayBeUndefined(answer);
  const pairs = new URLSearchParams(fixed);
  const always = [...new Set(pairs.keys())].map((name) => {
    const codes = { enum: pairs.getAll(name) };
    return { name, required: true, schema: codes.enum[1] ? { type: "array", items: codes } : codes };
  });
  const versions = version && textsOf(version, given);
  return (versions ?? ["v1"]).map((version) => ({
    address: `${root}${version}/${path}`,
    method: methods[reader] ?? "",
    comment,
    places: values ? membersOf(values, given) : [],
    query: [...always, ...asked("query")],
    headers: asked("headers").filter(({ schema }) => !isDeepStrictEqual(schema, { enum: [""] })), // an empty one isn't sent
    body: sent && schemaOf(sent, given),
    form: form && schemaOf(form, given),
    isOnlyOne: /Only/.test(reader),
    mayLack: of("optional")?.flags === TypeFlags.NumberLiteral,
    answer:
      names && read
        ? { type: "object", properties: Object.fromEntries(names.map((one) => [one, read])), ...(isSure && { required: names }) }
        : read,
    isFile,
  }));
}

/** @param {Type | undefined} type */
function mayBeUndefined(type) {
  return !!type?.isUnionType() && type.getTypes().some(({ flags }) => flags & TypeFlags.Undefined);
}

/** @param {Type | undefined} type @param {Call["given"]} given */
function textOf(type, given) {
  return type && textsOf(type, given)?.[0];
}

/**
 * Formats a value as JSON. Records that fit on one line are written on one line.
 * @param {unknown} value
 * @param {string} start
 * @returns {string}
 */
function printed(value, start = "") {
  const inLine = JSON.stringify(value, null, 1).replace(/\n\s*/g, " ");
  if (typeof value !== "object" || !value || start.length + inLine.length < 130) return inLine;
  const further = `${start}  `;
  const parts = Array.isArray(value)
    ? value.map((one) => printed(one, further))
    : Object.entries(value).flatMap(([name, one]) => (one === undefined ? [] : `${JSON.stringify(name)}: ${printed(one, further)}`));
  const [open, close] = Array.isArray(value) ? "[]" : "{}";
  return `${open}\n${parts.map((part) => further + part).join(",\n")}\n${start}${close}`;
}
