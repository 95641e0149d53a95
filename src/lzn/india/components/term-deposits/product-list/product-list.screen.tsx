import type { DepositForm } from "@/components/term-deposits/td-open/deposit-form";
import { ProductField } from "@/components/term-deposits/td-open/product-field";
import { childScreen } from "@/framework/screen";
import { fetchDepositProducts } from "@/records/deposits";

/** The products of the chosen type. Deposits for customers who have returned from abroad (RFC) have the currency of the paying account. */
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
