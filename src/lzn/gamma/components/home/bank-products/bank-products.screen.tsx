import { readThen } from "@/base-models/calls/read-then";
import { bankProducts } from "@/components/home/bank-products/products";
import { fetchProductGroups, openApplication, validateState } from "@/components/home/catalogue";
import { residence } from "@/components/home/residence";
import type { DashboardContext } from "@/framework/dashboard-context";
import { fromAddress } from "@/framework/screen";
import { fetchCarDealers, type ProductType } from "@/records/products";

/**
 * Opens the products of a type. Payday and vehicle loans skip the list if there is only one product. If there are dealers, vehicle loans
 * start with one of their offers.
 */
function choose(productType: ProductType, dashboard: DashboardContext): Promise<void> {
  const { productType: type } = productType;
  if (type !== "PAYDAY" && type !== "AUTOLOANFLL") return dashboard.loadComponent("product-groups", { productType });
  return readThen(
    async () => {
      if (type === "PAYDAY") await validateState(productType, residence.state);
      return Promise.all([fetchProductGroups(productType), type === "PAYDAY" ? [] : fetchCarDealers()]);
    },
    ([groups, dealers]) => {
      if (groups.length && dealers.length) return dashboard.loadComponent("search-vehicle", { dealers, groups });
      return groups.length === 1 ? openApplication(groups[0]!) : dashboard.loadComponent("product-groups", { productType });
    },
  );
}

export default fromAddress(
  {},
  bankProducts({
    country: "US",
    asksEachTime: true,
    saysWhy: true,
    loans: ["PERSONAL_LOAN", "AUTOLOANFLL", "PAYDAY"],
    accounts: false,
    choose,
  }),
  true,
);
