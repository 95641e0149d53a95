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

/** The third market's bank first asks who employs somebody. */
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

/** The kinds of employment that the bank tells apart, each with its own statuses. */
export const employmentTypes = () => (isThirdMarket() ? plain : usual);

/** The employment of whoever works for somebody, with its first status. */
export const usualEmployment = () => (isThirdMarket() ? { type: "EM", status: "FUL" } : { type: "F", status: "PER" });
