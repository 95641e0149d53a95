/*
 * Lets retail and corporate customers see the limit packages for this touch point and switch
 * between them online. Choosing a package and giving it up both end in change, which appends an
 * entry to the user's list in packageChanges and leaves earlier entries alone. The GET handler
 * finds packages through assignedTo, which reads that same list and falls back to the bank's
 * assignments.
 */
import { day } from "../data/dates";
import { local, localCurrency } from "../data/market";
import { enterpriseRoleOf } from "../data/roles";
import type { User } from "../data/users";
import { touchPoint } from "../payments/data/limit-use";
import { refuse, say } from "../server/refusal";
import { by, get, post, remove, task } from "../server/resource";
import { assignedTo, limitPackages, packageChanges, packageOf } from "./data/limit-packages";

/** The highest limit that customers can choose online. Higher ones are only available at a branch. */
const mostOnline = () => local(500_000).amount;
const mostInWords = () => (localCurrency() === "INR" ? "5 Lakh" : `$${mostOnline().toLocaleString("en")}`);

/** The limit packages that a customer can choose from, with the most that each allows in one transaction. */
const offered = ({ segment }: User) =>
  limitPackages
    .filter(
      ({ accessPointValue, assignableToList }) =>
        accessPointValue === touchPoint && assignableToList.some(({ key }) => key.value === enterpriseRoleOf[segment]),
    )
    .map(({ key, description, currency, targetLimitLinkages }) => {
      // Limits without an amount range, such as daily totals, count as 0 here, so only limits for
      // one transaction decide. Limits of 1,000,000 and 100,000 give 1,000,000, which is above
      // 500,000 and marks the package as onlyAtBranch.
      const most = Math.max(
        ...targetLimitLinkages.flatMap(({ limits }) => limits.map(({ amountRange }) => amountRange?.maxTransaction?.amount ?? 0)),
      );
      return { id: key.id, description, maximum: { amount: most, currency }, onlyAtBranch: most > mostOnline() };
    });

const changesOf = ({ userName }: User) => {
  if (!packageChanges.has(userName)) packageChanges.set(userName, []);
  return packageChanges.get(userName)!;
};

function change(user: User, packageId?: string): void {
  if (!user.party.personalDetails.mobileNumber)
    refuse("PERN_LIM_0070", "please update your phone number with the bank to change the limit.");
  // The entry starts tomorrow, so today's package stays as it is. Without a packageId it returns
  // the customer to the bank's packages.
  changesOf(user).push({ packageId, from: day(1) });
}

/** A customer's current limit package, the packages that they can have instead, and the change that they have asked for. */
export default by(
  ["RETAIL", "CORP"],
  [
    get("cz/v1/customerLimit", ({ user }) => {
      const packages = offered(user);
      const heldOn = (date: string) => packages.find(({ id }) => assignedTo(user, date).some(({ key }) => key.id === id));
      const current = heldOn(day(0));
      const next = changesOf(user).findLast(({ from }) => from > day(0));
      // An entry without a package is resolved too, as assignedTo then yields the bank's package
      // for that day.
      const then = next && heldOn(next.from);
      return {
        current,
        packages,
        isOwnChoice: !!changesOf(user).at(-1)?.packageId,
        next: then && then.id !== current?.id ? { packageId: then.id, effectiveDate: next.from } : undefined,
      };
    }),
    task(
      "LP_N_CCL",
      "Change Customer Limit",
      [
        post("cz/v1/customerLimit", { packageId: "text" }, ({ user, body: { packageId } }) => {
          const wanted = offered(user).find(({ id }) => id === packageOf(packageId).key.id);
          if (!wanted) refuse("PERN_LIM_0071", "This limit package isn't offered to you.");
          if (wanted.onlyAtBranch) refuse("PERN_LIM_0072", say`Please contact your branch to update the limit more than ${mostInWords()}`);
          change(user, packageId);
        }),
        remove("cz/v1/customerLimit", ({ user }) => {
          // Just the newest entry counts, so a second removal in a row is refused.
          if (!changesOf(user).at(-1)?.packageId) refuse("PERN_LIM_0073", "You haven't set your own limit.");
          change(user);
        }),
      ],
      { approval: false },
    ),
  ],
);
