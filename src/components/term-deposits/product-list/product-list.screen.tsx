import { childScreen } from "@/framework/screen";
import { fetchDepositProducts } from "@/records/deposits";
import type { DepositForm } from "../td-open/deposit-form";
import { ProductField } from "../td-open/product-field";

/** The choice of a product. Only products for residents are offered. */
export default childScreen((opening: DepositForm) => <ProductField opening={opening} read={() => fetchDepositProducts("CON")} />);
