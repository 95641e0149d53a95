/** What a payment may be for. */
export const purposes = [
  { code: "SAV", description: "Savings" },
  { code: "FAM", description: "Family maintenance" },
  { code: "OTH", description: "Others" },
];
