export default {
  "product-offers": { interestRate: "Interest Rate : {interestRate}" },
  "expense-info": { messages: { expenseType: "Please select a valid expense type" } },
  "card-balance-transfer": { payeeName: "Payee Name", messages: { payeeName: "Please enter a valid payee name" } },
};
