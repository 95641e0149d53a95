/*
 * Serves fund houses, fund categories and schemes, from a searchable list down to the details of
 * one scheme. The search starts from schemes open to new money and narrows them by fund house,
 * category or a named list. Those lists are worked out per request from the schemes and the
 * recorded movements. A scheme's main page also depends on the user, because the risk profiles of
 * their accounts are passed on.
 */
import type { User } from "../data/users";
import { pick, where } from "../server/records";
import { get } from "../server/resource";
import { investmentDetailsOf, performanceOf, portfolioOf, snapshotOf } from "./data/fund-information";
import { investmentAccountsOf } from "./data/investment-accounts";
import { movements } from "./data/movements";
import { riskCategories } from "./data/risk-profiles";
import { allSchemes, fundCategories, fundHouses, schemeOf, shownScheme } from "./data/schemes";

/** The priority of the customer's boldest risk profile. Undefined if no account has one. */
const riskAllowed = (user: User): number | undefined => {
  // An account without a known profile adds an empty list, which `flatMap` drops. Priorities 2 and
  // 4 thus give 4, whatever the other accounts lack.
  const priorities = investmentAccountsOf(user).flatMap(
    ({ riskProfile }) => riskCategories.find(({ riskProfileCategory }) => riskProfileCategory === riskProfile)?.priority ?? [],
  );
  // `Math.max` of nothing would be -Infinity, a limit below every scheme, instead of no profile at
  // all.
  return priorities.length ? Math.max(...priorities) : undefined;
};

/**
 * Counts purchases only. A scheme counts as open unless `open` is exactly false; a closed one gets
 * 0, however often it was bought.
 */
const timesBought = (schemeCode: string) =>
  movements.filter((line) => line.schemeCode === schemeCode && line.type === "PURCHASE" && schemeOf(schemeCode).open !== false).length;

/** The schemes that the bank recommends, and those that customers buy most often. */
const lists: Record<string, () => string[]> = {
  RECOMMENDED: () =>
    allSchemes()
      .filter(({ recommendation }) => recommendation.recommendCode === "Buy")
      .map(({ schemeCode }) => schemeCode),
  // A count of 0 is falsy, so the filter drops schemes that nobody bought or that are closed.
  // Equal counts keep the order of `allSchemes`, and fewer than three schemes may remain.
  TOP_PURCHASED: () =>
    allSchemes()
      .map(({ schemeCode }) => schemeCode)
      .filter(timesBought)
      .toSorted((one, other) => timesBought(other) - timesBought(one))
      .slice(0, 3),
};

/** The schemes that take new money. */
const openSchemes = () => allSchemes().filter(({ subscriptionOpen }) => subscriptionOpen);

export default [
  get("fundHouses", { fundhousedtos: fundHouses }),
  get("schemeCategories", { schemeCategories: fundCategories }),
  get("schemes", ({ query }) => ({
    schemedtos: where(openSchemes(), query, "fundHouseCode", {
      // The wanted code may be that of a category or of one of its subcategories, which some
      // categories lack.
      schemeCategory: ({ fundCategory: { fundCategoryCode, subCategories } }, wanted) =>
        [fundCategoryCode, ...(subCategories ?? []).map(({ subCategoryCode }) => subCategoryCode)].includes(wanted),
      // For a list name that isn't known, no scheme matches and the answer is empty rather than an
      // error.
      listType: ({ schemeCode }, wanted) => lists[wanted]?.().includes(schemeCode) ?? false,
    }).map((scheme) => ({
      ...pick(scheme, "schemeCode", "schemeName", "fundHouseCode", "fundRating", "nav", "startDate"),
      schemeReturns: pick(scheme.schemeReturns, "oneMonth", "threeMonth", "oneYear", "threeYear", "fiveyear"),
      fundCategory: pick(scheme.fundCategory, "fundCategoryCode"),
    })),
  })),
  get("schemes/{schemeCode}", ({ user, schemeCode }) => {
    // Takes out the members that the answer shouldn't contain. The code is renamed to `_` because
    // the handler's parameter already has its name.
    const { schemeCode: _, fundHouseCode, startDate, schemeReturns, ...schemeDTO } = shownScheme(schemeCode, riskAllowed(user));
    return { schemeDTO: { ...schemeDTO, fundCategory: pick(schemeDTO.fundCategory, "fundCategoryCode", "fundCategoryDesc") } };
  }),
  get("schemes/{schemeCode}/recommendation", ({ schemeCode }) => ({
    schemeDTO: { recommendation: { recommendCode: schemeOf(schemeCode).recommendCode } },
  })),
  get("schemes/{schemeCode}/snapshot", ({ schemeCode }) => ({ schemeSnapshotDTO: snapshotOf(schemeCode) })),
  get("schemes/{schemeCode}/schemeInvestmentDetails", ({ schemeCode }) => ({ schemeInvestmentDetailDTO: investmentDetailsOf(schemeCode) })),
  get("schemes/{schemeCode}/performance", ({ schemeCode }) => ({ schemePerformanceDetailsDTO: performanceOf(schemeCode) })),
  get("schemes/{schemeCode}/portfolio", ({ schemeCode }) => ({ schemePortfolioDTO: schemeOf(schemeCode) && portfolioOf() })),
];
