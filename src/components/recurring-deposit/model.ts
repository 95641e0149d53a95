import { baseService } from "@/framework/base-models/service-base";
import type { DepositProduct } from "@/records/deposits";

interface Products {
  tdProductDTOList?: DepositProduct[];
}

export async function getProductList(): Promise<readonly DepositProduct[]> {
  const answer: Products = await baseService.fetch({ url: "products/deposit?productModule=RD&depositProductType=CON" });
  return answer.tdProductDTOList ?? [];
}
