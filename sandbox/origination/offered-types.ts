import { isThirdMarket } from "../data/market";
import { enumeration } from "../server/lookup";
import { refuse } from "../server/refusal";
import { type Area, by, get, put, task } from "../server/resource";
import { listOf } from "../server/shape";
import { knownTypes, type OfferedList, offeredTypes } from "./data/offered-types";

/** Each list, with the name of the member that returns it. */
const lists: [list: OfferedList, name: string][] = [
  ["financialIncomeTypes", "financialIncometype"],
  ["financialLiabilityTypes", "financialLiabilityType"],
  ["financialAssetTypes", "financialAssetType"],
  ["financialExpenseTypes", "financialExpenseType"],
  ["accommodationTypes", "accommodationType"],
];

/** Resources for one list. In the third market, applicants get it under another name than staff. */
const offered = ([list, name]: (typeof lists)[number]): Area => [
  by(
    "anyone",
    get(list, ({ query }) => ({
      [isThirdMarket() && query.has("productType") ? "parameter" : name]: offeredTypes[list].map((code) => ({
        code,
        description: knownTypes[list][code],
      })),
    })),
  ),
  by(
    ["ADMIN"],
    task(
      "OR_M_MNT",
      "Administrative Maintenance Rules",
      put(list, { [name]: listOf("text") }, ({ body }) => {
        const codes = (body as Record<string, string[]>)[name]!;
        if (!codes.length) refuse("PERN_ORM_0001", "Please offer applicants at least one type.");
        if (new Set(codes).size < codes.length || codes.some((code) => !(code in knownTypes[list])))
          refuse("PERN_ORM_0002", "Each type must exist at the bank, and can be in the list only once.");
        offeredTypes[list] = codes;
      }),
      { single: true },
    ),
  ),
];

/** Types of income, debts, homes and the like that applicants can choose from. Staff select them from all that the bank knows. */
export default [
  ...lists.map(offered),
  enumeration("financialIncomeType", knownTypes.financialIncomeTypes),
  enumeration("financialLiabilityType", knownTypes.financialLiabilityTypes),
  enumeration("financialAsset", knownTypes.financialAssetTypes),
  enumeration("financialExpenseType", knownTypes.financialExpenseTypes),
  enumeration("accomodationType", knownTypes.accommodationTypes),
];
