/*
 * Opens virtual accounts for the user's company, after checking their number, entity and real
 * account. An account is kept in two places that share its number: `virtualAccounts` has its name,
 * currency, owner and status, and `details` has the rest. `openVirtual` runs `checkOpening`, which
 * runs `checkPlace`, before it writes to either.
 */
import type { VirtualAccount } from "@/records/virtual-accounts";
import { virtualAccounts } from "../../data/account-access";
import { openKey } from "../../data/parties";
import type { User } from "../../data/users";
import { now } from "../../server/clock";
import { refuse, say } from "../../server/refusal";
import { details, entities, realAccountOf } from "./virtual-accounts";

type Sent = Omit<VirtualAccount, "realAccountNo"> & { realAccountNo?: string };

/** Refuses an account if its entity doesn't exist or is closed, or if its real account can't hold its money. */
export function checkPlace(
  user: User,
  taskCode: string,
  { virtualEntityId, currency, realAccountNo }: Pick<Sent, "virtualEntityId" | "currency" | "realAccountNo">,
): void {
  const entity = entities.find((one) => one.virtualEntityId === virtualEntityId && one.realCustomerNo === user.party.id.value);
  // An entity that is missing or belongs to another customer gives `undefined` here, and is
  // refused like a closed one.
  if (entity?.recordStat !== "active") refuse("PERN_VAM_0030", "There is no such virtual entity, or it is closed.");
  if (realAccountNo && realAccountOf(user, realAccountNo, taskCode).currencyCode !== currency)
    refuse("PERN_VAM_0031", say`The real account isn't in ${currency}.`);
}

export function checkOpening(user: User, sent: Sent): void {
  // Numbers of closed accounts and of other customers count as well, because the number alone is
  // the key in `details`.
  if (virtualAccounts.some(({ accountNumber }) => accountNumber.value === sent.virtualAccountNo))
    refuse("PERN_VAM_0034", say`A virtual account ${sent.virtualAccountNo} already exists.`);
  checkPlace(user, "VAMA_M_CVA", sent);
}

/** Opens a virtual account from a form, or from a record of an uploaded file. */
export function openVirtual(user: User, sent: Sent): void {
  checkOpening(user, sent);
  const { virtualAccountNo, virtualAccountName, currency, virtualEntityId, product, frequency, realAccountNo = "" } = sent;
  virtualAccounts.push({
    accountType: "VRA",
    accountNumber: openKey(virtualAccountNo),
    ownerId: user.party.id.value,
    displayName: virtualAccountName,
    currencyCode: currency,
    accountStatus: "ACTIVE",
  });
  // Each virtual account needs this entry, since `toVirtualAccount` reads it without a check.
  // Without a real account, the number is stored as an empty string.
  details[virtualAccountNo] = { virtualEntityId, product, frequency, realAccountNo, creationDate: now().toISOString() };
}
