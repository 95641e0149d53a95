/*
 * Serves the virtual entities of a company: listing, a summary of the active ones, and creating,
 * changing and closing them. Reads start from `ownOf`, so they stay within one customer, and
 * `toldEntity` adds balances and the number of accounts before a list is filtered and cut to a
 * page. Changes go through `openOne`, which returns the stored record itself, so that changing it
 * is enough to save it.
 */
import type { User } from "../data/users";
import { now } from "../server/clock";
import { where } from "../server/records";
import { refuse, say } from "../server/refusal";
import { get, post, put, remove, task } from "../server/resource";
import { oneOf } from "../server/shape";
import { customerOf, listed, node } from "./data/customers";
import { entities, ofEntity, toldEntity } from "./data/virtual-accounts";

/**
 * A name that ends in `?` is optional. Each of these also needs an empty value in `blank`, or a
 * stored entity could lack it.
 */
const takes = {
  virtualEntityId: "text",
  virtualEntityName: "text",
  entityType: oneOf("corporate", "individual"),
  identificationType: oneOf("taxID", "nationalId", "passport", "ssn"),
  identificationNumber: "text",
  "taxIdentificationNumber?": "text",
  kycRequired: "flag",
  "kycStatus?": oneOf("verified", "yetToVerify", "expired"),
  "kycReference?": "text",
  "lastKycDate?": "date",
  statementPreference: oneOf("consolidated", "accountLevel"),
  frequency: oneOf("daily", "weekly", "monthly", "quarterly", "halfYearly", "yearly"),
  "dueOn?": "date",
  "mobile?": "text",
  "email?": "text",
} as const;

/** Members that a form can leave empty. */
const blank = {
  taxIdentificationNumber: "",
  kycStatus: "",
  kycReference: "",
  lastKycDate: "",
  dueOn: "",
  mobile: "",
  email: "",
} as const;

const ownOf = (customer: string) => entities.filter(({ realCustomerNo }) => realCustomerNo === customer);

const entityOf = (user: User, id: string) =>
  ownOf(user.party.id.value).find(({ virtualEntityId }) => virtualEntityId === id) ??
  refuse("PERN_VAM_0010", say`You have no virtual entity "${id}".`, 404);

/**
 * Closed entities can still be read with `entityOf`, but not changed or closed again.
 */
function openOne(user: User, id: string) {
  const entity = entityOf(user, id);
  if (entity.recordStat === "closed") refuse("PERN_VAM_0011", "This virtual entity is closed.");
  return entity;
}

export default [
  get("virtualEntities", ({ user, query }) =>
    listed(where(ownOf(customerOf(user, query)).map(toldEntity), query, "virtualEntityId~", "recordStat"), query),
  ),
  get("virtualEntities/summary", ({ user, query }) =>
    node(
      ownOf(customerOf(user, query))
        .filter(({ recordStat }) => recordStat === "active")
        .map(toldEntity)
        .map(({ virtualEntityId, virtualEntityName, mappedVirtualAccounts }) => ({
          virtualEntityId,
          virtualEntityName,
          mappedVirtualAccounts,
        })),
    ),
  ),
  get("virtualEntities/{id}", ({ user, id }) => node(toldEntity(entityOf(user, id)))),
  task(
    "VAME_M_CVE",
    "Create Virtual Entity",
    post("virtualEntities", takes, ({ user, body }) => {
      // The search covers closed entities and those of other customers, because accounts refer to
      // their entity by this ID alone.
      if (entities.some(({ virtualEntityId }) => virtualEntityId === body.virtualEntityId))
        refuse("PERN_VAM_0012", say`A virtual entity "${body.virtualEntityId}" already exists.`);
      const realCustomerNo = user.party.id.value;
      // The owner, status and date come last, so the form can't set them.
      entities.push({ ...blank, ...body, realCustomerNo, recordStat: "active", creationDate: now().toISOString() });
    }),
  ),
  task(
    "VAME_M_UVE",
    "Modify Virtual Entity",
    put("virtualEntities/{virtualEntityId}", takes, ({ user, virtualEntityId: id, body }) => {
      // An optional member that isn't sent is emptied by `blank`, not kept. The ID from the path
      // comes last, so the body can't rename the entity and cut it off from its accounts. The
      // owner, status and creation date aren't among these members, and stay.
      Object.assign(openOne(user, id), { ...blank, ...body, virtualEntityId: id });
    }),
  ),
  task(
    "VAME_M_DVE",
    "Delete Virtual Entity",
    remove("virtualEntities/{virtualEntityId}", ({ user, virtualEntityId: id }) => {
      const entity = openOne(user, id);
      // Closed accounts don't stand in the way.
      if (ofEntity(id).some(({ accountStatus }) => accountStatus !== "CLOSED"))
        refuse("PERN_VAM_0013", "Delete the virtual accounts of this entity first.");
      // The record stays in the list, since `toVirtualAccount` looks up the entity of closed
      // accounts too.
      entity.recordStat = "closed";
    }),
  ),
];
