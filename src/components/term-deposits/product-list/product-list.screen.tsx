import { childScreen } from "@/framework/screen";
import { fetchDepositProducts } from "@/records/deposits";
import type { DepositForm } from "../td-open/deposit-form";
import { ProductField } from "../td-open/product-field";

/** The products to choose from: those for residents. */
export default childScreen((opening: DepositForm) => <ProductField opening={opening} read={() => fetchDepositProducts("CON")} />);
