export type ProductClass = "CASA" | "TERM_DEPOSITS" | "CREDIT_CARD" | "LOANS";

/** A kind of product that is opened online. */
export interface ProductType {
  id: string;
  productClass: ProductClass;
  /** Such as "SAVINGS"; not every class is divided. */
  productType?: string;
  collateralRequired?: boolean;
  sequence: number;
}

export interface ProductGroup {
  id: string;
  description: string;
  allowedProductClassName: ProductClass;
  maxTerm: number;
  collateralRequired?: boolean;
  productTypeConstants?: string;
  /** The offer that was chosen. Loans have none. */
  selectedOfferId?: string;
  /** Whether the bank is only asked if it would lend, before there is something to buy. */
  inPrincipleApproval?: boolean;
}
