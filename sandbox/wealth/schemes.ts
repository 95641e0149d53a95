import type { User } from "../data/users";
import { where } from "../server/records";
import { get } from "../server/resource";
import { investmentDetailsOf, performanceOf, portfolioOf, snapshotOf } from "./data/fund-information";
import { investmentAccountsOf } from "./data/investment-accounts";
import { riskCategories } from "./data/risk-profiles";
import { allSchemes, fundCategories, fundHouses, schemeOf, shownScheme } from "./data/schemes";

/** The boldest profile of the customer's accounts. */
const riskAllowed = (user: User): number | undefined => {
  const priorities = investmentAccountsOf(user).flatMap(
    ({ riskProfile }) => riskCategories.find(({ riskProfileCategory }) => riskProfileCategory === riskProfile)?.priority ?? [],
  );
  return priorities.length ? Math.max(...priorities) : undefined;
};

export default [
  get("fundHouses", { fundhousedtos: fundHouses }),
  get("schemeCategories", { schemeCategories: fundCategories }),
  get("schemes", ({ user, query }) => ({
    schemedtos: where(allSchemes(riskAllowed(user)), query, "fundHouseCode", {
      schemeCategory: ({ fundCategory: { fundCategoryCode, subCategories } }, wanted) =>
        [fundCategoryCode, ...(subCategories ?? []).map(({ subCategoryCode }) => subCategoryCode)].includes(wanted),
    }),
  })),
  get("schemes/{schemeCode}", ({ user, schemeCode }) => ({ schemeDTO: shownScheme(schemeCode, riskAllowed(user)) })),
  get("schemes/{schemeCode}/recommendation", ({ schemeCode }) => ({
    schemeDTO: { recommendation: { recommendCode: schemeOf(schemeCode).recommendCode } },
  })),
  get("schemes/{schemeCode}/snapshot", ({ schemeCode }) => ({ schemeSnapshotDTO: snapshotOf(schemeCode) })),
  get("schemes/{schemeCode}/schemeInvestmentDetails", ({ schemeCode }) => ({ schemeInvestmentDetailDTO: investmentDetailsOf(schemeCode) })),
  get("schemes/{schemeCode}/performance", ({ schemeCode }) => ({ schemePerformanceDetailsDTO: performanceOf(schemeCode) })),
  get("schemes/{schemeCode}/portfolio", ({ schemeCode }) => ({ schemePortfolioDTO: schemeOf(schemeCode) && portfolioOf() })),
];
