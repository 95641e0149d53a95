import { type DepositProduct, findDepositProducts } from "@/records/deposits";

export const getProductList = (): Promise<readonly DepositProduct[]> =>
  findDepositProducts({ productModule: "RD", depositProductType: "CON" });
