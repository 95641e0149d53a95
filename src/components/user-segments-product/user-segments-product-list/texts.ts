/*
 * Holds the texts of the product mapping form and its review. The keys of productModule are more
 * than names: the form and the review turn that object into options, and the form starts with TD.
 * They therefore have to stay equal to the product types used in mappings.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("user-segments-product", {
  header: { productMapping: "Product Mapping" },
  tableHeader: {
    userType: "User Type",
    userSegments: "User Segments",
    products: "Products Mapped",
    productName: "Product Name",
    expiryDate: "Expiry Date",
    currency: "Currency",
    minAmount: "Minimum Amount",
    maxAmount: "Maximum Amount",
    status: "Status",
  },
  productMapping: {
    productModuleLabel: "Product Module",
    userType: "User Type",
    userSegment: "User Segment",
    segmentTable: "Segment Table",
    notAvailable: "NA",
    statuses: { active: "Active", expired: "Expired" },
    productModule: { TD: "Term Deposits", RD: "Recurring Deposits" },
    message: { mapProductMapped: "Please map product" },
  },
  common: { initiateHeader: "You initiated Product Mapping Maintenance. Please review details before you confirm!" },
  button: { mapProducts: "Map Products" },
});
