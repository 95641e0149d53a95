/*
 * Holds the payees that customers have saved, grouped by the person or firm that is paid. A group
 * belongs to a party, not to a user, so all users of a company see the same payees. The samples
 * have one payee per group, whose bank details follow from its type.
 */
import type { Identifier } from "@/framework/dashboard-context";
import { stored } from "../server/state";
import { accounts } from "./accounts";
import type { User } from "./users";

export interface Payee {
  id: string;
  groupId: string;
  nickName: string;
  payeeType: "INTERNAL" | "DOMESTIC" | "INTERNATIONAL" | "DEMANDDRAFT" | "PEERTOPEER";
  accountNumber: string;
  accountName: string;
  bankDetails: { code: string; name: string; city: string; country: string };
  domesticPayeeType?: "INDIA" | "UK" | "SEPA";
  status: "ACT" | "INI";
  contentId?: Identifier;
}

/** A person or firm, with each way of paying it. */
export interface PayeeGroup {
  groupId: string;
  name: string;
  /** The party whose payee it is. */
  ownerId: string;
  contentId?: Identifier;
  listPayees: Payee[];
}

const own = { code: "BRIM0001001", name: "Brimora Bank", city: "Pune", country: "IN" };
const northern = { code: "NRTH0000101", name: "Northern Bank", city: "Delhi", country: "IN" };
const thames = { code: "THMSGB2LXXX", name: "Thames Bank", city: "London", country: "GB" };

/**
 * The keys are also the payee types that `group` accepts. Without `as const`, `INDIA` would widen
 * to `string` and no longer fit `domesticPayeeType`.
 */
const ways = {
  INTERNAL: { bankDetails: own },
  DOMESTIC: { bankDetails: northern, domesticPayeeType: "INDIA" },
  INTERNATIONAL: { bankDetails: thames },
} as const;

function group(groupId: string, ownerId: string, name: string, accountNumber: string, payeeType: keyof typeof ways): PayeeGroup {
  // The payee's ID is the group's ID followed by 1, so group 700 holds payee 7001.
  const payee: Payee = {
    id: `${groupId}1`,
    groupId,
    nickName: name,
    payeeType,
    accountNumber,
    accountName: name,
    status: "ACT",
    ...ways[payeeType],
  };
  return { groupId, name, ownerId, listPayees: [payee] };
}

export const payeeGroups = stored(() => {
  // Looked up rather than written out, so that the internal payee refers to an account that exists
  // in the sample data. Without an account under this name, reading `id` throws.
  const ravi = accounts.find(({ partyName }) => partyName === "Ravi Menon")!.id.value;
  return [
    group("700", "000412", "Ravi Menon", ravi, "INTERNAL"),
    group("701", "000412", "Nila Kapoor", "330011223344", "DOMESTIC"),
    group("702", "000412", "Tom Hill", "GB00THMS12345678", "INTERNATIONAL"),
    group("710", "000900", "Cotton Mills", "330055667788", "DOMESTIC"),
    group("711", "000900", "Dye Works", "330099887766", "DOMESTIC"),
  ];
});

export const payeeGroupsOf = ({ party }: User): PayeeGroup[] => payeeGroups.filter(({ ownerId }) => ownerId === party.id.value);
