import type { Resource } from "./model";
import { nls } from "./texts";

export interface Product {
  name: string;
  /** The bank's process to which the application belongs. */
  module: string;
  /** The kind of application within the process, if the opener doesn't name one. */
  type?: string;
  /** The name of the component that shows the outcome. */
  confirmPage: string;
  review: Resource;
}

const facilities = {
  module: "QZCFPM",
  confirmPage: "facility-origination-confirm",
  review: { url: "v1/credit-facility/applications", version: "ext" },
} as const;

/** The products for which the application consists of segments. */
export const products = {
  facility: { ...facilities, name: nls.products.facility, type: "NEW_FACILITY" },
  facilityAmend: {
    ...facilities,
    name: nls.products.facilityAmend,
    type: "AMEND_FACILITY",
    review: { url: "v1/credit-facility/amendments", version: "ext" },
  },
  loan: {
    name: nls.products.loan,
    module: "QZCLPM",
    confirmPage: "loan-origination-confirm",
    review: { url: "v1/qzclpm/applications", version: "ext" },
  },
} satisfies Record<string, Product>;
