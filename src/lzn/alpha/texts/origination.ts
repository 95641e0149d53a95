export default {
  "product-offers": { interestRate: "Interest Rate : {interestRate}" },
  "expense-info": { messages: { expenseType: "Please select a valid expense type" } },
};
