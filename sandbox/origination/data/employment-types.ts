import { isThirdMarket } from "../../data/market";

const usual = [
  {
    code: "F",
    description: "Full Time",
    statuses: [
      { representation: "PER", name: "Permanent" },
      { representation: "PRO", name: "On Probation" },
    ],
  },
  {
    code: "P",
    description: "Part Time",
    statuses: [
      { representation: "PER", name: "Permanent" },
      { representation: "CAS", name: "Casual" },
    ],
  },
  {
    code: "T",
    description: "Temporary",
    statuses: [
      { representation: "CON", name: "On Contract" },
      { representation: "SEA", name: "Seasonal" },
    ],
  },
  {
    code: "S",
    description: "Self Employed",
    statuses: [
      { representation: "BUS", name: "Business Owner" },
      { representation: "FRE", name: "Freelancer" },
    ],
  },
  {
    code: "OTHERS",
    description: "Others",
    statuses: [
      { representation: "RET", name: "Retired" },
      { representation: "STU", name: "Student" },
      { representation: "HOM", name: "Homemaker" },
    ],
  },
];

/** In the third market, the type says whether someone is employed, self-employed or neither, and the status how. */
const plain = [
  {
    code: "EM",
    description: "Employed",
    statuses: [
      { representation: "FUL", name: "Full Time" },
      { representation: "PAR", name: "Part Time" },
    ],
  },
  { code: "SE", description: "Self Employed", statuses: [{ representation: "BUS", name: "Business Owner" }] },
  { code: "UN", description: "Not Employed", statuses: [] },
];

/** Types of employment, each with its own statuses. */
export const employmentTypes = () => (isThirdMarket() ? plain : usual);

/** Type and status of an ordinary employee. */
export const usualEmployment = () => (isThirdMarket() ? { type: "EM", status: "FUL" } : { type: "F", status: "PER" });
