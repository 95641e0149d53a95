/*
 * Supplies the texts for assigning deposit products to customer segments, registered under the
 * name "td-product-mapping". Braces mark a gap to be filled when a text is shown: with a count of
 * 3, selectedProducts reads "Selected Products 3".
 */
import { bundle } from "@/resources/bundle";

/**
 * Each keyed entry is looked up by its key, so a wording can change freely while renaming a key,
 * such as TD or RD under productType, means changing its readers too.
 */
export const nls = bundle("td-product-mapping", {
  header: { productMapping: "Customer Segment to Product" },
  tableHeader: { productName: "Product Name", expiryDate: "Expiry Date" },
  productMapping: {
    selectProductModule: "Product Module",
    productModule: "Select Customer Type",
    maperror: "Please map product and proceed",
    userSegment: "User Segment",
    selectedProducts: "Selected Products {count}",
    productType: { TD: "Term Deposits", RD: "Recurring Deposits" },
    ListofFixedPrd: "List of Fixed Deposits Products",
    SelListofFixedPrd: "Selected Fixed Deposits Products",
    resident: "Resident",
    expired: "Expired",
  },
  common: {
    movetoright: ">",
    movetoleft: "<",
    movealltoright: ">>",
    movealltoleft: "<<",
    add: "Add the chosen products",
    take: "Remove the chosen products",
    addAll: "Add all products",
    takeAll: "Remove all products",
    initiateHeader: "You initiated product maintenance. Please review details before you confirm!",
  },
  button: { mapProducts: "Map Products" },
});
