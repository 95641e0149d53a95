/*
 * Tells how much and how often the user can still pay, in rupees, and whether their payments need
 * approval, which is so for makers.
 */
import { payeeOf } from "./data/payees";
import { availableTo } from "./data/payment-limits";
import { get } from "./server/resource";

const rupees = (amount: number) => ({ amount, currency: "INR" });

export default [
  get("me/availableLimits/{taskCode}", ({ user, query }) => {
    const payeeId = query.get("payeeId");
    // Without a payee in the query, the limits are asked for in general.
    const { least, most, count } = availableTo(user, payeeId ? payeeOf(user, payeeId) : undefined);
    return {
      approvalRequired: user.duty === "maker",
      amountRange: { minTransaction: rupees(least), maxTransaction: rupees(most) },
      maxCount: count,
    };
  }),
];
