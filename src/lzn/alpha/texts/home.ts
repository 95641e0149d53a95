/**
 * Gives the catalogue entry SAVINGSH3 the title "Savings".
 */
export default {
  "product-catalogue": { title: { SAVINGSH3: "Savings" } },
};
