import { screenOf } from "@/framework/screen";
import { fetchProducts } from "../td-open/model";
import type { Opening } from "../td-open/opening";
import { ProductField } from "../td-open/product-field";

/** The products to choose from: those for residents. */
export default screenOf((opening: Opening) => <ProductField opening={opening} read={() => fetchProducts("CON")} />);
