import type { Submission } from "./submissions";

const vehicles = [
  { code: "MV_NEW", purposeType: "Vehicle", description: "New Vehicle" },
  { code: "MV_USED", purposeType: "Vehicle", description: "Used Vehicle" },
];

/** What loans are taken for, by the kind of loan. */
const purposes: Record<string, { code: string; purposeType: string; description: string }[]> = {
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

/** Some loans are made for one of them alone, by their product groups. */
const only: Record<string, string> = { PGAUTO1: "MV_NEW", PGAUTO2: "MV_USED" };

export const purposesOf = ({ productSubClass = "", productGroupCode }: Submission) =>
  (purposes[productSubClass] ?? []).filter(({ code }) => code === (only[productGroupCode] ?? code));
