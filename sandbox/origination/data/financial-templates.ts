import { knownTypes, type OfferedList, offeredTypes } from "./offered-types";

interface Part {
  /** Below an applicant's "financialProfile". */
  list: string;
  types: OfferedList;
  /** What the bank must know. */
  mandatory: string[];
}

const parts = (income: string[]): Record<string, Part> => ({
  INCOME: { list: "incomes", types: "financialIncomeTypes", mandatory: income },
  EXPENSE: { list: "expenses", types: "financialExpenseTypes", mandatory: [] },
  ASSET: { list: "assets", types: "financialAssetTypes", mandatory: [] },
  LIABILITY: { list: "liabilities", types: "financialLiabilityTypes", mandatory: [] },
});

/** Whoever has no employer isn't asked what he spends. */
const { EXPENSE, ...withoutExpenses } = parts([]);

const templates: Record<string, Record<string, Part>> = { S: parts(["BUS"]), OTHERS: withoutExpenses };

/** What the bank asks of the finances of an employment of this type. */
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
