/*
 * Narrows a table of loan purposes in two steps: the kind of loan picks a list, and the product
 * group may then cut that list down to a single code. Both tables are constants, so the result
 * depends on the submission alone.
 */
import type { Submission } from "./submissions";

const vehicles = [
  { code: "MV_NEW", purposeType: "Vehicle", description: "New Vehicle" },
  { code: "MV_USED", purposeType: "Vehicle", description: "Used Vehicle" },
];

/** Purposes of loans, by kind of loan. */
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

/** Product groups whose loans have only one purpose. */
const only: Record<string, string> = { PGAUTO1: "MV_NEW", PGAUTO2: "MV_USED" };

/**
 * A group without an entry in `only` compares each code with itself, which keeps the whole list.
 * `PGAUTO2` keeps just `MV_USED`. A kind of loan without a list gives an empty array.
 */
export const purposesOf = ({ productSubClass = "", productGroupCode }: Submission) =>
  (purposes[productSubClass] ?? []).filter(({ code }) => code === (only[productGroupCode] ?? code));
