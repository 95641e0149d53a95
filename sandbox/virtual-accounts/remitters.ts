import { isRange, overlap } from "@/components/virtual-account/remitter-ranges";
import type { StoredRemitterId } from "@/components/virtual-account/remitters";
import { attributesOf, reaches } from "../access/data/resource-access";
import { day } from "../data/dates";
import { parties } from "../data/parties";
import type { User } from "../data/users";
import { digits } from "../server/digits";
import { where } from "../server/records";
import { refuse } from "../server/refusal";
import { get, post, put, remove, type Task, task } from "../server/resource";
import { listOf, oneOf } from "../server/shape";
import { stored } from "../server/state";
import { customerOf, listed, node } from "./data/customers";

type Kept = Omit<StoredRemitterId, "remitterListName">;

const most = 10;

const remitterIds = stored((): Kept[] =>
  (
    [
      ["81000001", "RML01", "NORTH001", "NORTH050", "active"],
      ["81000002", "RML01", "DELHI", "", "active"],
      ["81000003", "RML02", "SOUTH001", "", "inactive"],
    ] as const
  ).map(([id, remitterListId, remitterId, remitterIdTo, status]) => ({
    id,
    realCustomerNo: parties.company.id.value,
    remitterListId,
    remitterId,
    remitterIdTo,
    status,
    validFrom: day(-200).slice(0, 10),
    validTo: day(500).slice(0, 10),
    reconciliationInformation: "Invoice number",
    additionalInformation: "",
  })),
);

/** The lists to which a user has access. */
const listsOf = (user: User) =>
  attributesOf("VAM", user.party.id.value).filter(({ attributeId, status }) => status === "ACTIVE" && reaches(user, "VAM", attributeId));

const told = (user: User, customer = user.party.id.value): StoredRemitterId[] =>
  remitterIds
    .filter(({ realCustomerNo }) => realCustomerNo === customer)
    .flatMap((entry) => {
      const list = listsOf(user).find(({ attributeId }) => attributeId === entry.remitterListId);
      return list ? [{ ...entry, remitterListName: list.attributeName }] : [];
    });

function openOne(user: User, id: string): Kept {
  if (!told(user).some((one) => one.id === id)) refuse("PERN_VAM_0020", "You have no such remitter ID.", 404);
  const entry = remitterIds.find((one) => one.id === id)!;
  if (entry.status === "close") refuse("PERN_VAM_0021", "This remitter ID is closed.");
  return entry;
}

const dated = { validFrom: "date", validTo: "date", "reconciliationInformation?": "text", "additionalInformation?": "text" } as const;
const blank = { remitterIdTo: "", reconciliationInformation: "", additionalInformation: "" };

function checkDates({ validFrom, validTo }: { validFrom: string; validTo: string }): void {
  if (validFrom > validTo) refuse("PERN_VAM_0022", "Validity Start Date should be less than or equal to End Date");
}

/** All that is asked for of remitter IDs has one code. */
const asked = (area: Parameters<typeof task>[2], settings?: Parameters<typeof task>[3]) =>
  task("VAMI_M_UVI", "Remittance List", area, settings);
const alone: Pick<Task, "single"> = { single: ({ id }) => `remitter ID ${id}` };

export default [
  get("virtualIdentifiers", ({ user, query }) =>
    listed(where(told(user, customerOf(user, query)), query, "remitterListId~", "remitterListName~", "remitterId~"), query),
  ),
  get("virtualIdentifiers/lists", ({ user }) =>
    node(listsOf(user).map(({ attributeId, attributeName }) => ({ remitterListId: attributeId, remitterListName: attributeName }))),
  ),
  get("virtualIdentifiers/{id}", ({ user, id }) =>
    node(told(user).find((one) => one.id === id) ?? refuse("PERN_VAM_0020", "You have no such remitter ID.", 404)),
  ),
  asked(
    post(
      "virtualIdentifiers",
      { remitterListId: "text", remitterIds: listOf({ remitterId: "text", "remitterIdTo?": "text", ...dated }) },
      ({ user, body }) => {
        const { remitterListId } = body;
        if (!listsOf(user).some(({ attributeId }) => attributeId === remitterListId))
          refuse("PERN_VAM_0023", "You have no access to this remitter list.");
        if (!body.remitterIds.length || body.remitterIds.length > most) refuse("PERN_VAM_0024", `Enter one to ${most} remitter IDs.`);
        for (const entry of body.remitterIds) {
          const added = {
            ...blank,
            ...entry,
            id: digits(8),
            realCustomerNo: user.party.id.value,
            remitterListId,
            status: "active" as const,
          };
          checkDates(added);
          if (added.remitterIdTo && !isRange(added))
            refuse("PERN_VAM_0025", `"${added.remitterId}" to "${added.remitterIdTo}" is no range.`);
          if (remitterIds.some((one) => one.status !== "close" && overlap(one, added)))
            refuse("PERN_VAM_0026", `The remitter ID ${added.remitterId} exists already.`);
          remitterIds.push(added);
        }
      },
    ),
  ),
  asked(
    put("virtualIdentifiers/{id}", { ...dated, status: oneOf("active", "inactive") }, ({ user, id, body }) => {
      checkDates(body);
      Object.assign(openOne(user, id), { reconciliationInformation: "", additionalInformation: "", ...body });
    }),
    { ...alone, shows: ({ user, id, body }) => ({ ...told(user as User).find((one) => one.id === id), ...body }) },
  ),
  asked(
    remove("virtualIdentifiers/{id}", ({ user, id }) => {
      openOne(user, id).status = "close";
    }),
    { ...alone, shows: ({ user, id }) => ({ ...told(user as User).find((one) => one.id === id), status: "close" }) },
  ),
];
