import { fetchList } from "@/base-models/service-base";
import type { DepositProduct } from "@/records/deposits";

export const getProductList = (): Promise<readonly DepositProduct[]> =>
  fetchList("tdProductDTOList", { url: "products/deposit?productModule=RD&depositProductType=CON" });
