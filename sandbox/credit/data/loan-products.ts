/**
 * Defines which form sections and documents an application for each kind of loan asks for. The
 * sections are named once here and then combined per product code, and the route for loan products
 * returns the resulting object unchanged. A code without an entry gives undefined, which that
 * route turns into a refusal.
 */
const segments = {
  corporate: "tervask-ds-corporate-details",
  business: "tervask-ds-business-details",
  equipment: "tervask-ds-equipment-details",
  requirements: "tervask-ds-loan-requirements",
  assets: "tervask-ds-current-assets",
  liabilities: "tervask-ds-current-liabilities",
};

const taxReturns = { documentTypeName: "INCOME_TAX_RETURNS", documentTypeDesc: "Income tax returns of the last two years" };
const statements = { documentTypeName: "FINANCIAL_STATEMENTS", documentTypeDesc: "Audited financial statements" };
const quotation = { documentTypeName: "QUOTATION", documentTypeDesc: "Quotation of the seller" };

/**
 * Wraps everything in a single stage. The sections keep the order in which they are passed, and an
 * empty list means that no documents are needed.
 */
const product = (codes: string[], documentsList: object[]) => ({
  Stages: [{ DataSegments: codes.map((code) => ({ code })), documentsList }],
});

const { corporate, business, equipment, requirements, assets, liabilities } = segments;

/** The entries and documents that each kind of loan requires, by product code. */
export const loanProducts: Partial<Record<string, object>> = {
  TRLN: product([corporate, business, requirements, assets, liabilities], [taxReturns, statements]),
  WCLN: product([corporate, business, requirements], []),
  EQLN: product([corporate, business, equipment, requirements], [statements, quotation]),
  RELN: product([corporate, requirements, assets, liabilities], [taxReturns]),
};
