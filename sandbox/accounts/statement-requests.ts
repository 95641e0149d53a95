/*
 * Accepts or refuses a request for a statement by its period and medium, without storing anything.
 */
import { accountOf } from "../data/accounts";
import { refuse } from "../server/refusal";
import { post, task } from "../server/resource";
import { oneOf } from "../server/shape";

/**
 * In years.
 */
const longest = { ELECTRONIC: 1, PHYSICAL: 5 };

export default task("CH_N_ASR", "Request Statement", [
  post(
    "accounts/{accountId}/statementRequests",
    { fromDate: "date", toDate: "date", medium: oneOf("ELECTRONIC", "PHYSICAL") },
    ({ user, accountId, body }) => {
      accountOf(user, accountId);
      // The divisor is 366 days in milliseconds, so a year with a leap day gives exactly 1 and
      // still passes.
      const years = (Date.parse(body.toDate) - Date.parse(body.fromDate)) / 31_622_400_000;
      if (years < 0 || years > longest[body.medium]) refuse("PERN_ACC_0003", "No statement is available for this period.");
    },
  ),
]);
