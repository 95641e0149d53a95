import type { Resource } from "./model";
import { nls } from "./texts";

export interface Product {
  name: string;
  /** The bank's process that the application belongs to. */
  module: string;
  /** The kind of application within the process, where the opener doesn't say it. */
  type?: string;
  /** The component that tells what became of the application. */
  confirmPage: string;
  review: Resource;
}

const facilities = {
  module: "QZCFPM",
  confirmPage: "facility-origination-confirm",
  review: { url: "v1/credit-facility/applications", version: "ext" },
} as const;

/** What can be applied for in segments. */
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
