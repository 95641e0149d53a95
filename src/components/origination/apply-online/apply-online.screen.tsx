import products from "@/components/home/bank-products/bank-products.screen";

/** The same choice that visitors have, from a customer's menu. */
export default products;
