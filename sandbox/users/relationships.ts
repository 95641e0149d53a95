/*
 * Lets bank staff map account relationships to host codes and choose which relationships allow
 * which tasks. The matrix is shown as allowed relationships but stored as the opposite in
 * `exclusions`, so reading and saving both invert it against `codes`.
 */
import { exclusions, relationships } from "../data/relationships";
import { catalogue, hasAspect, tasks } from "../data/tasks";
import { findOrRefuse } from "../server/records";
import { refuse } from "../server/refusal";
import { by, get, put, task } from "../server/resource";
import { listOf } from "../server/shape";
import { seed } from "../server/state";

seed(() => {
  for (const [code, name] of [
    ["CH_I_IC", "Interest Certificate, Accounts"],
    ["TD_I_IC", "Interest Certificate, Deposits"],
    ["LN_I_IC", "Interest Certificate, Loans"],
  ] as const)
    catalogue(code, name, false);
});

/**
 * A function rather than a constant, so that tasks added by seeds after loading are included.
 */
const related = () => tasks.filter(({ id }) => hasAspect(id, "account-relationship"));
const codes = () => relationships.map(({ code }) => code);

export default by(
  ["ADMIN"],
  [
    get("relationships", () => ({ relationships })),
    task(
      "AC_M_RMP",
      "Relationship Mapping",
      put("relationships", { relationships: listOf({ code: "text", hostCode: "text" }) }, ({ body }) => {
        const hostCodes = body.relationships.map(({ hostCode }) => hostCode);
        // Host codes have 1 to 10 letters or digits, and none may occur twice in the request: "A1"
        // sent twice leaves one in the set against two in the list.
        if (hostCodes.some((code) => !/^[A-Za-z0-9]{1,10}$/.test(code)) || new Set(hostCodes).size < hostCodes.length)
          refuse("PERN_REL_0001", "Each relationship needs its own host code.");
        for (const { code, hostCode } of body.relationships) findOrRefuse(relationships, code, "code").hostCode = hostCode;
      }),
      { single: true },
    ),
    get("relationships/matrix", () => ({
      relationships,
      tasks: related().map(({ id, name }) => ({
        id,
        name,
        relationships: codes().filter((code) => !exclusions.get(id)?.includes(code)),
      })),
    })),
    task(
      "AC_M_RMX",
      "Relationship Matrix",
      put("relationships/matrix", { tasks: listOf({ id: "text", relationships: listOf("text") }) }, ({ body }) => {
        // With relationships A, B and C, allowing A and C stores B. A task without an entry allows
        // every relationship, and tasks that aren't sent keep their entry.
        for (const { id, relationships: allowed } of body.tasks)
          exclusions.set(
            findOrRefuse(related(), id).id,
            codes().filter((code) => !allowed.includes(code)),
          );
      }),
      { single: true },
    ),
  ],
);
