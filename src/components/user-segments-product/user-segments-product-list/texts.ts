import { bundle } from "@/resources/bundle";

export const nls = bundle("user-segments-product", {
  header: { productMapping: "Product Mapping" },
  tableHeader: { products: "Products Mapped", productName: "Product Name", minAmount: "Minimum Amount", maxAmount: "Maximum Amount" },
  productMapping: {
    productModuleLabel: "Product Module",
    userType: "User Type",
    userSegment: "User Segment",
    productModule: { TD: "Term Deposits", RD: "Recurring Deposits" },
    message: { mapProductMapped: "Please map product" },
  },
  common: { initiateHeader: "You initiated Product Mapping Maintenance. Please review details before you confirm!" },
  button: { mapProducts: "Map Products" },
});
