/**
 * Supplies an expense type message and a rate text with an {interestRate} placeholder.
 */
export default {
  "expense-info": { messages: { expenseType: "Please select a valid expense type" } },
  "product-offers": { interestRate: "Interest Rate : {interestRate}" },
};
