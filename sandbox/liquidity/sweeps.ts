import { today } from "../server/clock";
import { where } from "../server/records";
import { get } from "../server/resource";
import { notices, sweeps, upcoming } from "./data/sweeps";

/** The first and last day of a query. Both are included. */
const periodOf = (query: URLSearchParams) => ({
  from: query.get("fromDate")?.slice(0, 10) || "0000",
  to: query.get("toDate")?.slice(0, 10) || today(),
});

/** A document needs the list at the top level of the response. */
const answered = (sweepLogList: object[], query: URLSearchParams) =>
  query.has("media") ? { sweepLogList } : { jsonNode: { sweepLogList } };

export default [
  get("liquidityManagement/sweepLogs", ({ user, query }) => {
    const { from, to } = periodOf(query);
    const own = sweeps.filter(({ customerId }) => customerId === user.party.id.value);
    const found = where(
      own.filter(({ paymentInititatedTimestamp: at }) => from <= at.slice(0, 10) && at.slice(0, 10) <= to),
      query,
      {
        filter: ({ exceptionMessage }, wanted) => !!exceptionMessage === (wanted === "E"),
        toAccCcy: ({ parentAccountCcy }, wanted) => parentAccountCcy === wanted,
        crossCCY: ({ parentAccountCcy, childAccountCcy }, wanted) => `${parentAccountCcy !== childAccountCcy}` === wanted,
      },
    ).map(({ customerId, ...sweep }) => sweep);
    // Screens that ask for sweeps within one currency, or between two, only need the five largest.
    return answered(query.has("crossCCY") ? found.toSorted((a, b) => b.sweepAmount - a.sweepAmount).slice(0, 5) : found.reverse(), query);
  }),
  get("liquidityManagement/sweepLogs/upcoming", ({ user, query }) => {
    const { from, to } = periodOf(query);
    return answered(
      upcoming(user.party.id.value, from, to).map(({ customerId, sweepAmount, fxRate, ...sweep }) => sweep),
      query,
    );
  }),
  get("liquidityManagement/structure/alerts", ({ user }) => ({
    jsonNode: {
      dashboardlist: notices.filter(({ customerId }) => customerId === user.party.id.value).map(({ customerId, ...notice }) => notice),
    },
  })),
];
