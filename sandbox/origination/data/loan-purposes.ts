const vehicles = [
  { code: "MV_NEW", purposeType: "Vehicle", description: "New Vehicle" },
  { code: "MV_USED", purposeType: "Vehicle", description: "Used Vehicle" },
];

/** What loans are taken for, by the kind of loan. */
export const purposes: Record<string, { code: string; purposeType: string; description: string }[]> = {
  AUTOMOBILE: vehicles,
  AUTOLOANFLL: vehicles,
  PERSONAL_LOAN: [
    { code: "EDUCATION", purposeType: "Personal", description: "Education" },
    { code: "MEDICAL", purposeType: "Personal", description: "Medical Treatment" },
    { code: "TRAVEL", purposeType: "Personal", description: "Travel" },
    { code: "RENOVATION", purposeType: "Home", description: "Renovation" },
  ],
  LOANS: [
    { code: "HOME_PURCHASE", purposeType: "Home", description: "Purchase of a Home" },
    { code: "HOME_BUILDING", purposeType: "Home", description: "Building a Home" },
    { code: "REFINANCE", purposeType: "Home", description: "Another Bank's Loan" },
  ],
};
