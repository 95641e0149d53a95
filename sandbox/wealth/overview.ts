/*
 * Answers requests for news, a customer's advisors, the performance of one investment account, and
 * the holdings that moved most. The news is the same for everyone. The other answers start from
 * the signed-in user, whose accounts are looked up first and whose account ids then select the
 * figures.
 */
import { parties } from "../data/parties";
import type { User } from "../data/users";
import { pick } from "../server/records";
import { refuse } from "../server/refusal";
import { get } from "../server/resource";
import { investmentAccountOf, investmentAccountsOf } from "./data/investment-accounts";
import { performancesOf } from "./data/performance";
import { holdingsOf } from "./data/portfolio";

const news = [
  ["Large caps lead the market for a third month", "https://news.example.com/large-caps"],
  ["What a change of the key rate means for bond funds", "https://news.example.com/bond-funds"],
  ["Record inflow into monthly investment plans", "https://news.example.com/monthly-plans"],
];

/**
 * The middle name comes last because it's optional. Without one it stays undefined, which JSON
 * leaves out.
 */
const person = (advisorType: "RM" | "SM", firstName: string, lastName: string, number: string, middleName?: string) => ({
  advisorType,
  firstName,
  middleName,
  lastName,
  phone: { areaCode: "022", number },
  emailId: `${firstName}.${lastName}@example.com`.toLowerCase(),
});

/** Only Asha Verma has advisors. */
const advisorsOf = ({ party }: User) =>
  party.id.value === parties.asha.id.value
    ? [person("RM", "Nisha", "Kulkarni", "55500123", "Anil"), person("SM", "Dev", "Pillai", "55500177")]
    : [];

export default [
  get("news", { newsdtos: news.map(([heading, url], at) => ({ itemId: `N${at + 1}`, heading, url })) }),
  get("me/advisors", ({ user }) => ({ advisors: advisorsOf(user) })),
  get("accounts/investmentAccounts/{accountId}/performance", ({ user, accountId, query }) => ({
    performancedtos: performancesOf(investmentAccountOf(user, accountId).accountId.value).slice(
      0,
      Number(query.get("dataCount")) || undefined,
    ),
  })),
  /** Returns this many of the holdings whose return fell most since yesterday, and as many of those whose return rose most. */
  get("accounts/investmentAccounts/holdings", ({ user, query }) => {
    // A missing count becomes 0 and text becomes NaN, so the next line refuses both, as well as
    // fractions and negative numbers.
    const count = Number(query.get("count"));
    if (!Number.isInteger(count) || count < 1) refuse("PERN_WM_0020", "Please enter how many holdings to show.");
    const all = holdingsOf(investmentAccountsOf(user).map(({ accountId }) => accountId.value)).toSorted(
      (one, other) => one.investmentSummary.irrChange - other.investmentSummary.irrChange,
    );
    // With a count of 3, seven holdings give the first three and the last three. Six or fewer are
    // returned whole, because the two slices would otherwise overlap and list a holding twice.
    const found = all.length > 2 * count ? [...all.slice(0, count), ...all.slice(-count)] : all;
    const listed = found.map(({ scheme, investmentSummary }) => ({
      scheme: pick(scheme, "schemeName", "nav"),
      investmentSummary: pick(investmentSummary, "irrChange", "asOnDate"),
    }));
    // The list is sorted from the greatest fall to the greatest rise, so it's reversed unless the
    // query says exactly "true".
    return { accountHoldings: query.get("isAscending") === "true" ? listed : listed.toReversed() };
  }),
];
