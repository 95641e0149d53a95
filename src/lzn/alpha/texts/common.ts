/**
 * Supplies an accordion name and a payee label with its message.
 */
export default {
  "accordion-names": { featuresAndSpecifications: "Features and Specifications" },
  "card-balance-transfer": { payeeName: "Payee Name", messages: { payeeName: "Please enter a valid payee name" } },
};
