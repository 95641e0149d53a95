import beta from "@/lzn/beta/texts/home";

const catalogue = beta["product-catalogue"];

export default { ...beta, "product-catalogue": { ...catalogue, title: { ...catalogue.title, PAYDAYLOANH2: "Payday Loan" } } };
