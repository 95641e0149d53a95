import { screenOf } from "@/framework/screen";
import { fetchDepositProducts } from "@/records/deposits";
import type { Opening } from "../td-open/opening";
import { ProductField } from "../td-open/product-field";

/** The products to choose from: those for residents. */
export default screenOf((opening: Opening) => <ProductField opening={opening} read={() => fetchDepositProducts("CON")} />);
