/*
 * Changes one product title. The nested spreads keep the other beta titles and catalogue texts.
 */
import beta from "@/lzn/beta/texts/home";

const catalogue = beta["product-catalogue"];

export default { ...beta, "product-catalogue": { ...catalogue, title: { ...catalogue.title, PERSONALLOANH3: "Personal Loans" } } };
