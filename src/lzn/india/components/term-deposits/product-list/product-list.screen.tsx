import type { DepositForm } from "@/components/term-deposits/td-open/deposit-form";
import { ProductField } from "@/components/term-deposits/td-open/product-field";
import { childScreen } from "@/framework/screen";
import { fetchDepositProducts } from "@/records/deposits";

/** The products of the chosen type. Deposits of people who came back are kept in the currency of the account that pays them. */
export default childScreen((opening: DepositForm) => {
  const currency = opening.productType === "RFC" ? opening.source?.currencyCode : "";
  return (
    <ProductField
      key={`${opening.productType} ${currency}`}
      opening={opening}
      read={() => fetchDepositProducts(opening.productType, currency)}
    />
  );
});
