import { knownTypes, type OfferedList, offeredTypes } from "./offered-types";

interface Part {
  /** Address below an applicant's `financialProfile`, e.g. `incomes`. */
  list: string;
  types: OfferedList;
  /** Types that the applicant has to state. */
  mandatory: string[];
}

const parts = (income: string[]): Record<string, Part> => ({
  INCOME: { list: "incomes", types: "financialIncomeTypes", mandatory: income },
  EXPENSE: { list: "expenses", types: "financialExpenseTypes", mandatory: [] },
  ASSET: { list: "assets", types: "financialAssetTypes", mandatory: [] },
  LIABILITY: { list: "liabilities", types: "financialLiabilityTypes", mandatory: [] },
});

/** Students, pensioners and homemakers aren't asked about their expenses. */
const { EXPENSE, ...withoutExpenses } = parts([]);

const templates: Record<string, Record<string, Part>> = { S: parts(["BUS"]), OTHERS: withoutExpenses };

/** The kinds of finances that the bank asks for with this type of employment. */
export const templateOf = (type: string): Record<string, Part> => templates[type] ?? parts(["SAL"]);

export const describedTemplate = (type: string) => ({
  financialTemplateGroupDTOs: Object.entries(templateOf(type)).map(([financialParameter, { types, mandatory }]) => ({
    financialParameter,
    financialGroupParameters: offeredTypes[types].map((code) => ({
      mandatory: mandatory.includes(code),
      financialParameterDTO: { code, description: knownTypes[types][code] },
    })),
  })),
});
