/*
 * Lists, reads, adds, changes and closes the remitter IDs of a user's customer. Stored entries
 * hold just the ID of their list, so reads go through a join that adds the list's name, while
 * changing and closing look up the stored entry and alter it in place. Closing sets a status and
 * removes nothing, so the entry can still be read by its ID but refuses further changes.
 */
import type { StoredRemitterId } from "@/records/virtual-accounts";
import type { User } from "../data/users";
import { where } from "../server/records";
import { refuse, say } from "../server/refusal";
import { get, post, put, remove, task } from "../server/resource";
import { listOf, oneOf } from "../server/shape";
import { customerOf, listed, node } from "./data/customers";
import { addRemitterId, checkDates, type Kept, listsOf, remitterIds } from "./data/remitter-ids";

const most = 10;

/**
 * An entry whose list isn't among the user's lists is dropped, not returned without a name. The
 * results are copies, so writing to them wouldn't change the store.
 */
const remitterIdsOf = (user: User, customer = user.party.id.value): StoredRemitterId[] =>
  remitterIds
    .filter(({ realCustomerNo }) => realCustomerNo === customer)
    .flatMap((entry) => {
      const list = listsOf(user).find(({ attributeId }) => attributeId === entry.remitterListId);
      return list ? [{ ...entry, remitterListName: list.attributeName }] : [];
    });

function openOne(user: User, id: string): Kept {
  if (!remitterIdsOf(user).some((one) => one.id === id)) refuse("PERN_VAM_0020", "You have no such remitter ID.", 404);
  // The check above ran on copies, so the stored object is fetched again here for callers to
  // change. It must exist, because the copies come from the same array.
  const entry = remitterIds.find((one) => one.id === id)!;
  if (entry.status === "close") refuse("PERN_VAM_0021", "This remitter ID is closed.");
  return entry;
}

const dated = { validFrom: "date", validTo: "date", "reconciliationInformation?": "text", "additionalInformation?": "text" } as const;

export default [
  get("virtualIdentifiers", ({ user, query }) =>
    listed(where(remitterIdsOf(user, customerOf(user, query)), query, "remitterListId~", "remitterListName~", "remitterId~"), query),
  ),
  get("virtualIdentifiers/lists", ({ user }) =>
    node(listsOf(user).map(({ attributeId, attributeName }) => ({ remitterListId: attributeId, remitterListName: attributeName }))),
  ),
  get("virtualIdentifiers/{id}", ({ user, id }) =>
    node(remitterIdsOf(user).find((one) => one.id === id) ?? refuse("PERN_VAM_0020", "You have no such remitter ID.", 404)),
  ),
  task("VAMI_M_UVI", "Remittance List", [
    post(
      "virtualIdentifiers",
      { remitterListId: "text", remitterIds: listOf({ remitterId: "text", "remitterIdTo?": "text", ...dated }) },
      ({ user, body }) => {
        // Both an empty list and eleven entries are refused, before the first one is added.
        if (!body.remitterIds.length || body.remitterIds.length > most) refuse("PERN_VAM_0024", say`Enter one to ${most} remitter IDs.`);
        for (const entry of body.remitterIds) addRemitterId(user, body.remitterListId, entry);
      },
    ),
    put("virtualIdentifiers/{id}", { ...dated, status: oneOf("active", "inactive") }, ({ user, id, body }) => {
      checkDates(body);
      // The blanks come before the body, so a text that the request leaves out is cleared and
      // doesn't keep its old value.
      Object.assign(openOne(user, id), { reconciliationInformation: "", additionalInformation: "", ...body });
    }),
    remove("virtualIdentifiers/{id}", ({ user, id }) => {
      openOne(user, id).status = "close";
    }),
  ]),
];
