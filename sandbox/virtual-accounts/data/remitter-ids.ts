/*
 * Keeps the remitter IDs of remitter lists, single ones or ranges, each with the dates between
 * which it is valid. A new one goes through `checkRemitterId`, which completes and checks the
 * record but doesn't store it; `addRemitterId` does both. A daily job changes the status of those
 * that have run out.
 */
import { isRemitterRange, remittersOverlap } from "@/records/remitter-ranges";
import type { StoredRemitterId } from "@/records/virtual-accounts";
import { owned, reaches } from "../../access/data/resource-access";
import { day } from "../../data/dates";
import { parties } from "../../data/parties";
import type { User } from "../../data/users";
import { daily, today } from "../../server/clock";
import { digits } from "../../server/digits";
import { refuse, say } from "../../server/refusal";
import { stored } from "../../server/state";

export type Kept = Omit<StoredRemitterId, "remitterListName">;

export const remitterIds = stored((): Kept[] =>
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

/** Deactivates remitter IDs at the end of their last day. They can be made valid again. */
daily(() => {
  // Only active entries change, so one with the status `close` keeps it.
  for (const entry of remitterIds) if (entry.status === "active" && entry.validTo <= today()) entry.status = "inactive";
});

/** The active remitter lists that a user has access to. */
export const listsOf = (user: User) =>
  owned.VAM(user.party.id.value).filter(({ attributeId, status }) => status === "ACTIVE" && reaches(user, "VAM", attributeId));

/**
 * The dates are compared as text, which is right as long as both are written as year, month and
 * day: "2025-02-09" comes before "2025-02-10". The same day for both is fine.
 */
export function checkDates({ validFrom, validTo }: { validFrom: string; validTo: string }): void {
  if (validFrom > validTo) refuse("PERN_VAM_0022", "Validity Start Date should be less than or equal to End Date");
}

type Sent = Pick<Kept, "remitterId" | "validFrom" | "validTo"> & Partial<Kept>;

/** Checks a new remitter ID, and returns it as the bank would store it. */
export function checkRemitterId(user: User, remitterListId: string, sent: Sent): Kept {
  if (!listsOf(user).some(({ attributeId }) => attributeId === remitterListId))
    refuse("PERN_VAM_0023", "You have no access to this remitter list.");
  // The order matters: what was sent replaces the empty defaults, but can't replace the ID,
  // customer, list or status, which come after it.
  const added: Kept = {
    remitterIdTo: "",
    reconciliationInformation: "",
    additionalInformation: "",
    ...sent,
    id: digits(8),
    realCustomerNo: user.party.id.value,
    remitterListId,
    status: "active",
  };
  checkDates(added);
  // An empty `remitterIdTo` means a single ID, such as DELHI above, so there is no range to check.
  if (added.remitterIdTo && !isRemitterRange(added))
    refuse("PERN_VAM_0025", say`"${added.remitterId}" to "${added.remitterIdTo}" is no range.`);
  // Inactive entries still block an overlapping ID, as they can become valid again. Only those
  // with the status `close` make room.
  if (remitterIds.some((one) => one.status !== "close" && remittersOverlap(one, added)))
    refuse("PERN_VAM_0026", say`The remitter ID ${added.remitterId} already exists.`);
  return added;
}

export const addRemitterId = (user: User, remitterListId: string, sent: Sent): void =>
  void remitterIds.push(checkRemitterId(user, remitterListId, sent));
