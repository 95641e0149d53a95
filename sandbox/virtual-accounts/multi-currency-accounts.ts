/*
 * Serves virtual multi-currency accounts, which are groups of real accounts with one for each
 * currency. What is returned is a copy made by `toGroup` with current balances, while changes are
 * made to the stored group that `openOne` finds. `check` applies the same rules when a group is
 * created and when it's changed. While a structure that isn't deleted uses a group, the group
 * can't be closed or lose a real account.
 */
import type { StoredVirtualAccountGroup } from "@/records/virtual-accounts";
import { accounts } from "../data/accounts";
import type { User } from "../data/users";
import { now } from "../server/clock";
import { refuse, say } from "../server/refusal";
import { get, post, put, remove, task } from "../server/resource";
import { listOf } from "../server/shape";
import { customerOf, listed, node } from "./data/customers";
import { type Group, groups, structures } from "./data/structures";
import { realAccountOf } from "./data/virtual-accounts";

const takes = {
  accountGroupId: "text",
  accountGroupName: "text",
  defaultCurrency: "text",
  accounts: listOf({ currency: "text", realAccountNo: "text" }),
} as const;

const toGroup = (group: Group): StoredVirtualAccountGroup => ({
  ...group,
  accounts: group.accounts.map(({ currency, realAccountNo }) => {
    // The account has to exist, which `check` makes sure of through `realAccountOf` before a group
    // is stored.
    const { id, availableBalance } = accounts.find((account) => account.id.value === realAccountNo)!;
    return { currency, realAccountNo: id, availableBalance };
  }),
});

const ownOf = (customer: string) => groups.filter(({ realCustomerNo }) => realCustomerNo === customer).map(toGroup);

const toldOne = (user: User, id: string) =>
  ownOf(user.party.id.value).find(({ accountGroupId }) => accountGroupId === id) ??
  refuse("PERN_VAM_0050", "You have no such virtual multi-currency account.", 404);

/**
 * `toldOne` checks the owner, but returns a copy, and a change to that would be lost. So the
 * stored group is looked up again, by its ID alone, as no two groups share one.
 */
function openOne(user: User, id: string): Group {
  if (toldOne(user, id).recordStat === "closed") refuse("PERN_VAM_0051", "This virtual multi-currency account is closed.");
  return groups.find(({ accountGroupId }) => accountGroupId === id)!;
}

function check(user: User, taskCode: string, sent: Pick<Group, "defaultCurrency" | "accounts">): void {
  // The rules on the list itself come first, then each real account. With INR and USD accounts,
  // the default can be INR or USD, but EUR is refused.
  const currencies = sent.accounts.map(({ currency }) => currency);
  if (!currencies.length) refuse("PERN_VAM_0052", "A group needs at least one account.");
  if (new Set(currencies).size < currencies.length) refuse("PERN_VAM_0053", "A group can have one account for each currency.");
  if (!currencies.includes(sent.defaultCurrency))
    refuse("PERN_VAM_0054", "The default currency must be the currency of one of the accounts.");
  // `realAccountOf` also refuses a real account on which the user can't run this task.
  for (const { currency, realAccountNo } of sent.accounts)
    if (realAccountOf(user, realAccountNo, taskCode).currencyCode !== currency)
      refuse("PERN_VAM_0031", say`The real account isn't in ${currency}.`);
}

/**
 * The structures that still rely on a group; deleted ones don't count.
 */
const served = (id: string) => structures.filter(({ accountGroupId, status }) => accountGroupId === id && status !== "close");

export default [
  get("multiccyaccountgroups", ({ user, query }) => listed(ownOf(customerOf(user, query)), query)),
  get("multiccyaccountgroups/{id}", ({ user, id }) => node(toldOne(user, id))),
  task(
    "VAMMC_M_CMCA",
    "Create Virtual Multi-Currency Account",
    post("multiccyaccountgroups", takes, ({ user, body }) => {
      // The ID of a closed group stays taken, so an old structure can't end up pointing to a new
      // group.
      if (groups.some(({ accountGroupId }) => accountGroupId === body.accountGroupId))
        refuse("PERN_VAM_0055", say`An account ${body.accountGroupId} already exists.`);
      check(user, "VAMMC_M_CMCA", body);
      groups.push({ ...body, realCustomerNo: user.party.id.value, recordStat: "active", creationDate: now().toISOString() });
    }),
  ),
  task(
    "VAMMC_M_UMCA",
    "Modify Virtual Multi-Currency Account",
    put("multiccyaccountgroups/{accountGroupId}", takes, ({ user, accountGroupId: id, body }) => {
      const group = openOne(user, id);
      check(user, "VAMMC_M_UMCA", body);
      // True if every real account of the stored group is still in the new list; more can be
      // added. If MCA5001 is sent with only 100300009001, then 100300009003 is missing and this is
      // false.
      const isKept = group.accounts.every((known) => body.accounts.some(({ realAccountNo }) => realAccountNo === known.realAccountNo));
      // Names, the default currency and added accounts can change even while a structure uses the
      // group. Without one of its real accounts, the virtual accounts in that currency would have
      // no place for their money.
      if (!isKept && served(id).length) refuse("PERN_VAM_0056", "A structure needs the accounts of this group.");
      // Changes the stored group in place and keeps its ID, by which structures refer to it.
      Object.assign(group, { ...body, accountGroupId: id });
    }),
  ),
  task(
    "VAMMC_M_DMCA",
    "Delete Virtual Multi-Currency Account",
    remove("multiccyaccountgroups/{accountGroupId}", ({ user, accountGroupId: id }) => {
      const group = openOne(user, id);
      if (served(id).length) refuse("PERN_VAM_0057", "A structure needs this virtual multi-currency account.");
      // From now on `homesOf` refuses the group for new structures, but it can still be read.
      group.recordStat = "closed";
    }),
  ),
];
