/*
 * Builds the product list with US settings and wraps it with fromAddress.
 */
import { bankProducts } from "@/components/home/bank-products/products";
import { fromAddress } from "@/framework/screen";

export default fromAddress({}, bankProducts({ country: "US", saysWhy: true }), true);
