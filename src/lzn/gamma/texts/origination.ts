/*
 * Renames two income labels and keeps the other beta texts, including the rest of their group.
 */
import beta from "@/lzn/beta/texts/origination";

export default { ...beta, "income-info": { ...beta["income-info"], incomeType: "Income Source", grossIncome: "Annual Income" } };
